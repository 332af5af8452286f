using System.Runtime;
using Pelmora.Client;
using Pelmora.Engine;

namespace Pelmora;

/// <summary>What other cores can do for the game while its window opens.</summary>
internal static class HeadStart
{
    public static void Begin(GameSettings game)
    {
        SystemHeap.ReturnLargeBlocks();

        // The runtime notes which methods the first seconds have needed, and next time compiles them before they are called. It does
        // without where the note is missing, damaged or from another build.
        ProfileOptimization.SetProfileRoot(game.DataFolder);
        ProfileOptimization.StartProfile("start.profile");
        FirstScene.Prepare();
    }
}
