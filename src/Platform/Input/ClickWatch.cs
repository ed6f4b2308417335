using System.Runtime.InteropServices;

namespace Murvel.Platform.Input;

/// <summary>
/// Hears of every press of a mouse button on a connection of its own to the X server, which keeps them in a queue. The window
/// only knows what is down when it is asked: a click that begins and ends between two looks leaves no trace there.
/// </summary>
internal sealed unsafe partial class ClickWatch : IDisposable
{
    private const string Xlib = "libX11.so.6";
    private const string Xinput = "libXi.so.6";
    private const int GenericEvent = 35;
    private const int RawButtonPress = 15;
    private const int AllMasterDevices = 1;

    /// <summary>X11 counts the buttons from 1 and has the middle one before the right one.</summary>
    private static readonly MouseButton[] Buttons = [MouseButton.Left, MouseButton.Middle, MouseButton.Right];

    private readonly int[] _presses = new int[Buttons.Length];
    private readonly int _opcode;
    private nint _display;

    private ClickWatch(nint display, int opcode) => (_display, _opcode) = (display, opcode);

    /// <returns>Null where there is no such server, or it can't do this.</returns>
    public static ClickWatch? Open()
    {
        if (!OperatingSystem.IsLinux())
            return null;
        try
        {
            return Connect();
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            return null;
        }
    }

    /// <summary>Since the watch began.</summary>
    public int CountPresses(MouseButton button) => _presses[(int)button];

    public void Read()
    {
        var news = stackalloc byte[sizeof(AnyEvent)];
        var heard = (AnyEvent*)news;
        while (XPending(_display) > 0)
        {
            XNextEvent(_display, heard);
            if (heard->Type != GenericEvent || heard->Extension != _opcode || XGetEventData(_display, heard) == 0)
                continue;
            if (heard->Kind == RawButtonPress && ((RawEvent*)heard->Data)->Detail is > 0 and <= 3 and var button)
                _presses[(int)Buttons[button - 1]]++;
            XFreeEventData(_display, heard);
        }
    }

    public void Dispose()
    {
        if (_display != 0)
            _ = XCloseDisplay(_display);
        _display = 0;
    }

    private static ClickWatch? Connect()
    {
        var display = XOpenDisplay(0);
        if (display == 0)
            return null;
        // From 2.1 on, the events also come while another window holds the mouse, as ours does during a click.
        var (major, minor) = (2, 1);
        if (XQueryExtension(display, "XInputExtension", out var opcode, out _, out _) == 0 || XIQueryVersion(display, ref major, ref minor) != 0)
        {
            _ = XCloseDisplay(display);
            return null;
        }

        var bits = stackalloc byte[] { 0, 0, 0, 0 };
        bits[RawButtonPress / 8] |= 1 << RawButtonPress % 8;
        var mask = new EventMask { Device = AllMasterDevices, Length = 4, Bits = bits };
        _ = XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
        _ = XFlush(display);
        return new ClickWatch(display, opcode);
    }

    [LibraryImport(Xlib)]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport(Xlib)]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport(Xlib)]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport(Xlib, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint display, string name, out int opcode, out int firstEvent, out int firstError);

    [LibraryImport(Xlib)]
    private static partial int XFlush(nint display);

    [LibraryImport(Xlib)]
    private static partial int XPending(nint display);

    [LibraryImport(Xlib)]
    private static partial int XNextEvent(nint display, AnyEvent* heard);

    [LibraryImport(Xlib)]
    private static partial int XGetEventData(nint display, AnyEvent* heard);

    [LibraryImport(Xlib)]
    private static partial void XFreeEventData(nint display, AnyEvent* heard);

    [LibraryImport(Xinput)]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport(Xinput)]
    private static partial int XISelectEvents(nint display, nint window, EventMask* masks, int count);

    /// <summary>Any event, with the fields of those that come from extensions. A "long" of C is as wide as a pointer here.</summary>
    [StructLayout(LayoutKind.Sequential)]
    private struct AnyEvent
    {
        public int Type;
        public nint Serial;
        public int IsSent;
        public nint Display;
        public int Extension;
        public int Kind;
        public uint Cookie;
        public void* Data;
        private fixed long _rest[18];
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct RawEvent
    {
        public int Type;
        public nint Serial;
        public int IsSent;
        public nint Display;
        public int Extension;
        public int Kind;
        public nint Time;
        public int Device;
        public int Source;
        public int Detail;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct EventMask
    {
        public int Device;
        public int Length;
        public byte* Bits;
    }
}
