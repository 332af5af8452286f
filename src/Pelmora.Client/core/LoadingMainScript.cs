namespace Pelmora.Client;

/// <summary>The start-up screen: a picture, the game's name, a bar and tips that slide by.</summary>
public sealed class LoadingMainScript : Component
{
    public void setProgress(double progress)
    {
    }
}
