using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Pelmora.Engine;

/// <summary>What the machine around the game offers. Tests replace the functions.</summary>
public static partial class Desktop
{
    /// <summary>Opens a page in the browser and tells whether one took it. Anything but an https address is refused.</summary>
    public static Func<string, Task<bool>> OpenLink { get; set; } = OpenInBrowser;

    public static Func<string> ReadClipboard { get; set; } = static () =>
        (Raylib.IsWindowReady() ? Raylib.GetClipboardText_() : null) ?? "";

    public static Action<string> WriteClipboard { get; set; } = static text =>
    {
        if (Raylib.IsWindowReady())
        {
            Raylib.SetClipboardText(text);
        }
    };

    /// <summary>Ends the program after this frame.</summary>
    public static Action Quit { get; set; } = static () => { };

    /// <summary>Raised when the window is about to close: the last moment to send or save something.</summary>
    public static Signal Closing { get; } = new();

    /// <summary>Called with each frame after the window was closed. While it is false, the game goes on unseen for some seconds.</summary>
    public static Func<bool> HasFinished { get; set; } = static () => true;

    /// <summary>"en", "ru" ...: the machine's language as a two-letter code.</summary>
    public static string Language()
    {
        // The program runs with the invariant culture, so the system has to be asked.
        string name = "";
        if (OperatingSystem.IsWindows())
        {
            Span<char> buffer = stackalloc char[85];
            int length = GetUserDefaultLocaleName(buffer, buffer.Length);
            name = new string(buffer[..Math.Max(0, length - 1)]);
        }
        else
        {
            foreach (string variable in (ReadOnlySpan<string>)["LC_ALL", "LC_MESSAGES", "LANG"])
            {
                name = name.Length > 0 ? name : Environment.GetEnvironmentVariable(variable) ?? "";
            }
        }

        return name.Length >= 2 && char.IsAsciiLetter(name[0]) && char.IsAsciiLetter(name[1])
            && !(name.Length > 2 && char.IsAsciiLetter(name[2]))
            ? name[..2].ToLowerInvariant()
            : "en";
    }

    /// <summary>Is any network there at all?</summary>
    public static bool IsOnline() => System.Net.NetworkInformation.NetworkInterface.GetIsNetworkAvailable();

    /// <summary>
    /// The address as the browser will get it, or null for anything that isn't a web page behind https (or on this very machine).
    /// </summary>
    internal static string? SafeLink(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out Uri? link) && link.Scheme is "https" or "http"
            && Addresses.IsSafe(link) && link.UserInfo.Length == 0
            ? link.AbsoluteUri
            : null;

    private static async Task<bool> OpenInBrowser(string address)
    {
        if (SafeLink(address) is not { } link)
        {
            Log.Warn("refused to open a link that is no https address");
            return false;
        }

        try
        {
            // The command exits at once when it finds no browser. If it keeps running, it has become the browser.
            using Process? opener = Process.Start(new ProcessStartInfo(link) { UseShellExecute = true });
            return opener is null
                || await Task.Run(() => !opener.WaitForExit(TimeSpan.FromSeconds(2)) || opener.ExitCode == 0).ConfigureAwait(false);
        }
        catch (Exception failure) when (failure is Win32Exception or InvalidOperationException)
        {
            Log.Warn("no browser: " + failure.Message);
            return false;
        }
    }

    [LibraryImport("kernel32.dll", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int GetUserDefaultLocaleName(Span<char> name, int length);
}
