namespace Pelmora.Engine;

/// <summary>Runs a callback and logs its exception, so that the caller goes on.</summary>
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
