namespace Pelmora.Client;

/// <summary>The prize of fishing and of the find-two game.</summary>
public sealed class FishingGameCatched : LaterWindow
{
    public string rewardName = "";
}
