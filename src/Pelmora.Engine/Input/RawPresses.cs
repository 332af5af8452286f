/*
 * Counts left button presses over an X connection of its own, apart from the window's events.
 * Watch opens it, asks the root window for raw presses and wraps it in an instance, or returns
 * null, which callers must expect. Take then empties the queue of that connection, so each press
 * is counted in one call only. WindowInput sets these counts against the presses that the window
 * has shown.
 */
using System.Runtime.InteropServices;

namespace Pelmora.Engine;

/// <summary>
/// The window only tells whether the mouse button is down now. Some touchpads and all tools that click by program press and release
/// it within microseconds, which would be lost. An X server also reports every raw press, wherever it happens: these are counted.
/// </summary>
internal sealed unsafe partial class RawPresses
{
    private const string X = "libX11.so.6";
    private const string XInput = "libXi.so.6";
    private const int GenericEvent = 35;
    private const int RawButtonPress = 15;
    private const int AllMasterDevices = 1;
    private const int LeftButton = 1;

    private readonly nint display;

    private RawPresses(nint display) => this.display = display;

    /// <summary>None on other systems, or where the server can't do it.</summary>
    public static RawPresses? Watch()
    {
        // The field offsets of Event and Press below hold only for 64-bit pointers and longs.
        if (!OperatingSystem.IsLinux() || !Environment.Is64BitProcess)
        {
            return null;
        }

        try
        {
            nint display = XOpenDisplay(0);
            int major = 2;
            int minor = 2;
            if (display == 0 || XIQueryVersion(display, ref major, ref minor) != 0)
            {
                return null;
            }

            byte* bits = stackalloc byte[4];
            new Span<byte>(bits, 4).Clear();
            // One bit for each event kind: 15 / 8 = 1 and 15 % 8 = 7, so this sets the top bit of
            // the second byte.
            bits[RawButtonPress / 8] = 1 << (RawButtonPress % 8);
            var mask = new EventMask { Device = AllMasterDevices, Length = 4, Bits = bits };
            XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
            // Xlib buffers requests; without this the selection might not reach the server before
            // the first Take.
            XFlush(display);
            return new RawPresses(display);
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            // A missing library shows only at the first call into it, hence the try around them
            // all.
            return null;
        }
    }

    /// <summary>How often the left button went down since the last call.</summary>
    public int Take()
    {
        int presses = 0;
        // XNextEvent blocks on an empty queue, so it's called only while something is waiting.
        while (XPending(display) > 0)
        {
            Event next;
            XNextEvent(display, &next);
            // Data can be read only after XGetEventData succeeds, and must then be freed.
            if (next.Type == GenericEvent && XGetEventData(display, &next) != 0)
            {
                presses += next.Kind == RawButtonPress && next.Data->Button == LeftButton ? 1 : 0;
                XFreeEventData(display, &next);
            }
        }

        return presses;
    }

    [LibraryImport(X)]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport(X)]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport(X)]
    private static partial int XFlush(nint display);

    [LibraryImport(X)]
    private static partial int XPending(nint display);

    [LibraryImport(X)]
    private static partial int XNextEvent(nint display, Event* next);

    [LibraryImport(X)]
    private static partial int XGetEventData(nint display, Event* cookie);

    [LibraryImport(X)]
    private static partial void XFreeEventData(nint display, Event* cookie);

    [LibraryImport(XInput)]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport(XInput)]
    private static partial int XISelectEvents(nint display, nint window, EventMask* masks, int count);

    [StructLayout(LayoutKind.Sequential)]
    private struct EventMask
    {
        public int Device;
        public int Length;
        public byte* Bits;
    }

    /// <summary>
    /// XNextEvent fills a whole XEvent, 24 longs of 8 bytes = 192; a smaller struct would let it
    /// write past the local.
    /// </summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct Event
    {
        [FieldOffset(0)]
        public int Type;

        [FieldOffset(36)]
        public int Kind;

        [FieldOffset(48)]
        public Press* Data;
    }

    [StructLayout(LayoutKind.Explicit)]
    private struct Press
    {
        [FieldOffset(56)]
        public int Button;
    }
}
