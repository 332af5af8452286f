using System.Runtime.InteropServices;
using Raylib_cs;

namespace Pelmora.Engine;

/// <summary>
/// Key codes name places on an English keyboard, but a shortcut such as Control and Z goes by the letter. This tells where the key of
/// a letter lies on the player's own.
/// </summary>
internal static unsafe partial class KeyLetters
{
    private const string X = "libX11.so.6";

    // Each row's first scan code, and what lies there on an English keyboard.
    private static readonly (int Code, string Keys)[] rows = [(16, "QWERTYUIOP[]"), (30, "ASDFGHJKL;'"), (44, "ZXCVBNM,./")];
    private static readonly Dictionary<KeyboardKey, KeyboardKey> places = [];

    /// <summary>A letter that no key types, as on a Russian keyboard, has its English place.</summary>
    public static KeyboardKey PlaceOf(KeyboardKey key) => places.GetValueOrDefault(key, key);

    /// <summary>Looks at the keyboard anew, since players switch from one layout to another.</summary>
    public static void Refresh()
    {
        places.Clear();
        if (OperatingSystem.IsWindows())
        {
            const uint ToLetter = 1;
            Fill(static code => MapVirtualKey((uint)code, ToLetter));
        }
        else if (OperatingSystem.IsLinux() && XOpenDisplay(0) is not 0 and var display)
        {
            // X counts scan codes from 8 on. A state's first byte is the layout in use.
            const int FirstCode = 8, CoreKeyboard = 0x100;
            byte* state = stackalloc byte[64];
            XkbGetState(display, CoreKeyboard, state);
            uint layout = *state;
            Fill(code => (uint)XkbKeycodeToKeysym(display, (byte)(code + FirstCode), layout, 0));
            XCloseDisplay(display);
        }
    }

    private static void Fill(Func<int, uint> typedBy)
    {
        foreach ((int first, string keys) in rows)
        {
            for (int i = 0; i < keys.Length; i++)
            {
                uint typed = typedBy(first + i);
                if (typed < 128 && char.IsAsciiLetter((char)typed))
                {
                    places[(KeyboardKey)char.ToUpperInvariant((char)typed)] = (KeyboardKey)keys[i];
                }
            }
        }
    }

    [LibraryImport("user32.dll", EntryPoint = "MapVirtualKeyW")]
    private static partial uint MapVirtualKey(uint code, uint kind);

    [LibraryImport(X)]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport(X)]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport(X)]
    private static partial int XkbGetState(nint display, uint device, byte* state);

    [LibraryImport(X)]
    private static partial nuint XkbKeycodeToKeysym(nint display, byte code, uint layout, uint level);
}
