namespace Pelmora.Engine;

/// <summary>Runs a callback and logs its exception, so that the caller goes on.</summary>
public static class Guard
{
    public static void Run(string place, Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            Log.Error(place, error);
        }
    }
}
