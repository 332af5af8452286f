namespace Pelmora.Client;

/// <summary>
/// The network behind which this machine's player has a character: the last one that led into the game. With any other they would begin
/// anew.
/// </summary>
internal static class LastSignIn
{
    private static string Note =>
        Path.Combine(GameSettings.Current.DataFolder, GameSettings.FileOf(GameSettings.Current.Player, "sign-in.txt"));

    public static string? Network => Try(() => File.ReadAllText(Note));

    public static void Keep(string network)
    {
        if (network != Network)
        {
            Try(() =>
            {
                File.WriteAllText(Note, network);
                return network;
            });
        }
    }

    /// <summary>Nobody is kept from playing by a note that can't be read or written.</summary>
    private static string? Try(Func<string> act)
    {
        try
        {
            return act();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
