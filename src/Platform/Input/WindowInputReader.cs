/*
 * Compares what raylib reports with the state that InputState still has from the last frame, and
 * feeds the differences. InputState applies them only after Read returns, so Held does not yet
 * reflect anything fed in the same call. Where a ClickWatch could be opened, its count of presses
 * reveals clicks too short for the window to show.
 */
using System.Numerics;
using Raylib_cs;

namespace Murvel.Platform.Input;

/// <summary>Reads keyboard, mouse and gamepads from the window, whose pixels count from the upper left.</summary>
public sealed class WindowInputReader : IInputReader, IDisposable
{
    /// <summary>
    /// Leaves out the lowest value of Key.
    /// </summary>
    private static readonly Key[] Keys = Enum.GetValues<Key>()[1..];
    private static readonly MouseButton[] MouseButtons = Enum.GetValues<MouseButton>();
    private static readonly PadButton[] PadButtons = Enum.GetValues<PadButton>();

    private readonly ClickWatch? _clicks = ClickWatch.Open();

    /// <summary>For each mouse button, how many of the presses that the watch counted are dealt with.</summary>
    private readonly int[] _handled = new int[MouseButtons.Length];
    private readonly bool[] _wasDown = new bool[MouseButtons.Length];

    public string Clipboard
    {
        get => Raylib.GetClipboardText_();
        set => Raylib.SetClipboardText(value);
    }

    public void Read(InputState input)
    {
        var screen = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        ReadKeys(input);
        ReadMouse(input, screen);
        for (var i = 0; i < input.Gamepads.Count; i++)
            ReadGamepad(input, i);
    }

    public void Dispose() => _clicks?.Dispose();

    private static void ReadKeys(InputState input)
    {
        // The queue also has the keys that were tapped between two frames.
        while (Raylib.GetKeyPressed() is var pressed and not 0)
        {
            if (Enum.IsDefined((Key)pressed))
                input.Feed((Key)pressed, down: true);
        }
        foreach (var key in Keys)
        {
            // The cast relies on Key having the same numbers as raylib's keys.
            var raw = (KeyboardKey)(int)key;
            if (Raylib.IsKeyPressedRepeat(raw))
                input.FeedRepeat(key);
            // A key tapped between two frames is not yet held here, so IsKeyReleased must supply
            // its release. It then counts as pressed and released in one frame.
            if (!Raylib.IsKeyDown(raw) && (input.Held(key) || Raylib.IsKeyReleased(raw)))
                input.Feed(key, down: false);
        }
        while (Raylib.GetCharPressed() is var character and not 0)
            input.FeedText(char.ConvertFromUtf32(character));
    }

    private void ReadMouse(InputState input, Vector2 screen)
    {
        // Converts window units to rendered pixels: at 1600 pixels for 800 units, x 100 becomes
        // 200. The lower bound of 1 prevents division by zero.
        var scale = screen / new Vector2(Math.Max(1, Raylib.GetScreenWidth()), Math.Max(1, Raylib.GetScreenHeight()));
        var position = Raylib.GetMousePosition() * scale;
        position.Y = screen.Y - position.Y;
        if (position != input.MousePosition)
            input.FeedMouse(position);
        foreach (var button in MouseButtons)
        {
            var down = Raylib.IsMouseButtonDown((Raylib_cs.MouseButton)(int)button);
            if (down != input.Held(button))
                input.Feed(button, down);
            CatchUpOnClicks(input, button, down);
        }
        // Read after the buttons, so that a new press is judged only at the next look, when the
        // window has had time to report it.
        _clicks?.Read();
        var wheel = Raylib.GetMouseWheelMoveV();
        if (wheel != Vector2.Zero)
            input.FeedScroll(wheel);
    }

    /// <summary>
    /// A press that was counted at the last look has reached the window by now. If that saw nothing of it, the button has come up
    /// again meanwhile.
    /// </summary>
    private void CatchUpOnClicks(InputState input, MouseButton button, bool down)
    {
        if (_clicks?.CountPresses(button) is not { } presses)
            return;
        var index = (int)button;
        var isNew = down && !_wasDown[index];
        _wasDown[index] = down;
        // A press that the window shows itself is dealt with here, possibly before the watch has
        // counted it.
        if (isNew)
            _handled[index]++;
        // With one press counted, none handled and the button up, the click was missed and is made
        // up for below.
        if (down || _handled[index] >= presses)
            return;
        if (Raylib.IsCursorOnScreen())
            input.Feed(button, down: true); // It comes up with the next frame.
        // Settles the whole backlog, also for clicks outside the window; several missed presses
        // become one click.
        _handled[index] = presses;
    }

    private static void ReadGamepad(InputState input, int index)
    {
        var pad = input.Gamepads[index];
        if (!Raylib.IsGamepadAvailable(index))
        {
            if (pad.IsConnected)
                input.FeedDisconnect(index);
            return;
        }
        foreach (var button in PadButtons)
        {
            // PadButton starts at 0, but raylib keeps 0 for an unknown button, so Up becomes 1.
            var down = Raylib.IsGamepadButtonDown(index, (Raylib_cs.GamepadButton)((int)button + 1));
            // For a new gamepad even buttons that are up are fed, because feeding is what marks it
            // as connected.
            if (down != pad.Held(button) || !pad.IsConnected)
                input.Feed(index, button, down);
        }
        ReadStick(input, index, GamepadStick.Left, GamepadAxis.LeftX, GamepadAxis.LeftY);
        ReadStick(input, index, GamepadStick.Right, GamepadAxis.RightX, GamepadAxis.RightY);
    }

    private static void ReadStick(InputState input, int index, GamepadStick stick, GamepadAxis x, GamepadAxis y)
    {
        // Raylib's vertical axis is positive downwards, hence the minus.
        var value = new Vector2(Raylib.GetGamepadAxisMovement(index, x), -Raylib.GetGamepadAxisMovement(index, y));
        if (value != input.Gamepads[index].Stick(stick))
            input.Feed(index, stick, value);
    }
}
