namespace Pelmora.Engine;

/// <summary>One failure stays one failure: runs what others have given, and logs what it throws.</summary>
public static class Guard
{
    public static bool Run(string place, Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception error)
        {
            Log.Error(place, error);
            return false;
        }
    }
}
