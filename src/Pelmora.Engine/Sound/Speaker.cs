using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Pelmora.Engine;

/// <summary>The machine's sound device. Where there is none, the game is silent and nothing else changes.</summary>
internal static unsafe class Speaker
{
    private static Task? opening;
    private static AudioStream stream;

    /// <summary>Opens the device in the background, since some take long.</summary>
    public static void Open() => opening ??= Task.Run(static () =>
    {
        if (OperatingSystem.IsLinux())
        {
            SilenceSoundLibrary();
        }

        Raylib.InitAudioDevice();
        if (Raylib.IsAudioDeviceReady())
        {
            stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
            Raylib.SetAudioStreamCallback(stream, &Fill);
            Raylib.PlayAudioStream(stream);
            Mixer.IsHeard = true;
        }
    });

    public static void Close()
    {
        opening?.Wait();
        opening = null;
        if (Mixer.IsHeard)
        {
            Mixer.IsHeard = false;
            Raylib.UnloadAudioStream(stream);
            Raylib.CloseAudioDevice();
        }
    }

    /// <summary>Without a sound card, the system's sound library writes many errors to the terminal.</summary>
    private static void SilenceSoundLibrary()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out nint library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint setHandler))
        {
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&Ignore);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore()
    {
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* samples, uint frames) => Mixer.Mix(new Span<float>(samples, (int)frames * 2));
}
