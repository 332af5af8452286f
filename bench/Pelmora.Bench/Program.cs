using Pelmora.Bench;

Drawing.Run();
