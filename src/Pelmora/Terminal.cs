using System.Runtime.InteropServices;
using System.Text;

namespace Pelmora;

/// <summary>
/// Prints for as long as somebody takes it. A game may outlive the terminal from which it was started, and the file that its output goes
/// to may lie on a full disk.
/// </summary>
internal sealed partial class Terminal(TextWriter output) : TextWriter
{
    private const int OfParent = -1;
    private const uint ErrorSign = 0x10;

    public override Encoding Encoding => output.Encoding;

    /// <summary>From now on, nothing that prints an error fails for it, in whichever part of the program.</summary>
    public static void Open()
    {
        if (OperatingSystem.IsWindows())
        {
            // There, a program with a window of its own gets no console. It may use that of whoever started it.
            AttachConsole(OfParent);
            if (Console.OpenStandardError() == Stream.Null)
            {
                ShowAtEnd();
                return;
            }
        }

        Console.SetError(new Terminal(Console.Error));
    }

    public override void Write(char value) => Write([value], 0, 1);

    public override void Write(char[] buffer, int index, int count)
    {
        try
        {
            output.Write(buffer, index, count);
        }
        catch (Exception gone) when (gone is IOException or UnauthorizedAccessException)
        {
            // There is nobody left to tell.
        }
    }

    /// <summary>Opened by a double click, the game has nowhere to print. If it can't start, a box says why.</summary>
    private static void ShowAtEnd()
    {
        var said = new StringWriter();
        Console.SetError(said);
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            if (Environment.ExitCode != 0)
            {
                MessageBox(0, said.ToString(), "Pelmora", ErrorSign);
            }
        };
    }

    [LibraryImport("kernel32.dll")]
    private static partial int AttachConsole(int process);

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint look);
}
