namespace Pelmora.Client;

/// <summary>A window that the server's messages can ask for, but that the game doesn't have yet. The player is told so.</summary>
public abstract class LaterWindow : Component
{
    protected override void Started()
    {
        Notices.Show("OpensLater");
        Destroy();
    }
}
