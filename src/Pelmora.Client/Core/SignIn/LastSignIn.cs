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

    /// <summary>
    /// The player's last game on this machine is closed, and still tells the server what was done in it. A line that it opens late would take
    /// the avatar from the next one.
    /// </summary>
    public static bool IsEnding => (DateTime.UtcNow - File.GetLastWriteTimeUtc(Note)).Duration() < TimeSpan.FromSeconds(1);

    /// <summary>Says so for a second.</summary>
    public static void KeepEnding() => Try(() =>
    {
        File.SetLastWriteTimeUtc(Note, DateTime.UtcNow);
        return null;
    });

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
    private static string? Try(Func<string?> act)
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
