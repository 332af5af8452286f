using System.Globalization;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Pelmora.Engine;

/// <summary>Two faults of the sound libraries on Linux. Does nothing on other systems.</summary>
internal static unsafe partial class LinuxSound
{
    /// <summary>The thread that opens the device must have this name; the device's own thread inherits it.</summary>
    public const string ThreadName = "Sound";

    private const int Urgent = 23;

    /// <summary>Without a sound card, the system's library writes many errors to the terminal.</summary>
    public static void Silence()
    {
        if (OperatingSystem.IsLinux()
            && NativeLibrary.TryLoad("libasound.so.2", out nint library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint setHandler))
        {
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&Ignore);
        }
    }

    /// <summary>
    /// If the system's sound server has gone, the device's thread waits for it for ever and can't be ended. Any signal makes it look up.
    /// </summary>
    public static void WakeDevice()
    {
        if (!OperatingSystem.IsLinux())
        {
            return;
        }

        using var ignored = PosixSignalRegistration.Create((PosixSignal)Urgent, static signal => signal.Cancel = true);
        foreach (string task in Directory.GetDirectories("/proc/self/task"))
        {
            if (NameOf(task) == ThreadName)
            {
                _ = SendSignal(Environment.ProcessId, int.Parse(Path.GetFileName(task), CultureInfo.InvariantCulture), Urgent);
            }
        }
    }

    private static string NameOf(string task)
    {
        try
        {
            return File.ReadAllText(task + "/comm").TrimEnd();
        }
        catch (IOException)
        {
            // It has just ended.
            return "";
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore()
    {
    }

    [LibraryImport("libc.so.6", EntryPoint = "tgkill")]
    private static partial int SendSignal(int process, int thread, int signal);
}
