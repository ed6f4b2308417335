/*
 * Merges keys and all connected gamepads into one direction. Update takes the keys first and then
 * the first pad that gives anything but zero, limits the length and passes the result to Set. Set
 * stores it and raises OnChange only when it differs.
 */
using System.Numerics;
using Murvel.Platform.Input;

namespace Murvel.Client.Interface;

public enum AxisName
{
    LeftStick,
    RightStick,
    Dpad,
}

/// <summary>A stick, or the directional pad, of the virtual gamepad. Right and up are positive.</summary>
public sealed class GamepadAxis(AxisName name)
{
    /// <summary>Sticks never rest at exactly zero.</summary>
    internal const float DeadZone = 0.2f;

    private Vector2 _value;

    public event Action<float, float>? OnChange;

    public AxisName Name => name;

    /// <summary>At most 1 long.</summary>
    public Vector2 GetVector2() => _value;

    /// <param name="readsKeys">Off while the player types.</param>
    internal void Update(InputState input, KeyboardActions keys, bool readsKeys)
    {
        var value = readsKeys ? keys.Read(name, input) : Vector2.Zero;
        for (var i = 0; i < input.Gamepads.Count && value == Vector2.Zero; i++)
            value = Read(input.Gamepads[i]);
        // Two keys at once may give (1, 1), which becomes about (0.71, 0.71). Shorter values stay,
        // so a stick tilted halfway still counts as half.
        Set(value.LengthSquared() > 1 ? Vector2.Normalize(value) : value);
    }

    /// <summary>
    /// Does not limit the length itself; that is left to the caller.
    /// </summary>
    internal void Set(Vector2 value)
    {
        if (value == _value)
            return;
        _value = value;
        OnChange?.Invoke(value.X, value.Y);
    }

    /// <summary>
    /// Opposite buttons cancel out: both give 1 - 1 = 0, the negative one alone -1.
    /// </summary>
    private static int Between(Gamepad pad, PadButton negative, PadButton positive) =>
        (pad.Held(positive) || pad.Pressed(positive) ? 1 : 0) - (pad.Held(negative) || pad.Pressed(negative) ? 1 : 0);

    private Vector2 Read(Gamepad pad)
    {
        if (name == AxisName.Dpad)
            return new Vector2(Between(pad, PadButton.Left, PadButton.Right), Between(pad, PadButton.Down, PadButton.Up));
        var stick = pad.Stick(name == AxisName.LeftStick ? GamepadStick.Left : GamepadStick.Right);
        // The length counts, not each direction: (0.15, 0.15) is about 0.21 long and passes.
        return stick.Length() > DeadZone ? stick : Vector2.Zero;
    }
}
