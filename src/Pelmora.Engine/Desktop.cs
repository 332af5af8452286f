namespace Pelmora.Engine;

/// <summary>What the machine around the game offers. Tests replace the functions.</summary>
public static class Desktop
{
    /// <summary>"en", "ru" ...: the machine's language as a two-letter code.</summary>
    public static Func<string> Language { get; set; } = static () => throw new NotImplementedException();

    /// <summary>Opens a page in the browser; anything but an https address is refused with a log line.</summary>
    public static Action<string> OpenLink { get; set; } = static _ => throw new NotImplementedException();

    public static Func<string> ReadClipboard { get; set; } = static () => "";

    public static Action<string> WriteClipboard { get; set; } = static _ => { };

    /// <summary>Ends the program after this frame.</summary>
    public static Action Quit { get; set; } = static () => { };

    /// <summary>Is any network there at all?</summary>
    public static Func<bool> IsOnline { get; set; } = System.Net.NetworkInformation.NetworkInterface.GetIsNetworkAvailable;
}
