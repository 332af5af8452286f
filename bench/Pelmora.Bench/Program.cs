using Pelmora.Bench;

Drawing.Run();
Crowd.Run();
