using Pelmora.Bench;
using Pelmora.Engine;

// What a frame costs. Run it on a quiet machine; without a graphics card the drawing itself takes most of the processor's time.
using var window = new GameLoop("Pelmora bench");
BusyPlace.Run();
ManyPictures.Run();
LongWay.Run();
