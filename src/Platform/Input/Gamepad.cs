/*
 * Holds one gamepad's state for the current frame. InputState first calls BeginFrame, which
 * forgets presses and releases but not what is held, then applies the fed changes through Set.
 * Queries only read the result.
 */
using System.Numerics;

namespace Murvel.Platform.Input;

/// <summary>Buttons by their place, whatever is printed on them.</summary>
public enum PadButton
{
    Up,
    Right,
    Down,
    Left,
    North,
    East,
    South,
    West,
    LeftBumper,
    LeftTrigger,
    RightBumper,
    RightTrigger,
    Select,
    Home,
    Start,
    LeftStick,
    RightStick,
}

public enum GamepadStick
{
    Left,
    Right,
}

public sealed class Gamepad
{
    /// <summary>
    /// Sized by the last member of PadButton, whose values serve as indexes; a button added after
    /// RightStick needs this changed.
    /// </summary>
    private readonly Switches _buttons = new((int)PadButton.RightStick + 1);
    private readonly Vector2[] _sticks = new Vector2[2];

    internal Gamepad()
    {
    }

    public bool IsConnected { get; internal set; }

    public bool Pressed(PadButton button) => _buttons.Pressed((int)button);

    public bool Held(PadButton button) => _buttons.Held((int)button);

    public bool Released(PadButton button) => _buttons.Released((int)button);

    /// <summary>Right and up are positive, -1 to 1.</summary>
    public Vector2 Stick(GamepadStick stick) => _sticks[(int)stick];

    internal bool IsIdle => !_buttons.AnyHeld && _sticks[0] == default && _sticks[1] == default;

    internal void BeginFrame() => _buttons.BeginFrame();

    internal void Set(PadButton button, bool down) => _buttons.Set((int)button, down);

    internal void Set(GamepadStick stick, Vector2 value) => _sticks[(int)stick] = value;

    internal void Disconnect()
    {
        IsConnected = false;
        // Goes through Set, so buttons still held count as released in this frame.
        _buttons.ReleaseAll();
        Array.Clear(_sticks);
    }
}
