using System.Numerics;
using Murvel.Platform.Input;

namespace Murvel.Client.Interface;

/// <summary>
/// Which keys, and which button of a real gamepad, stand for each virtual button; and what they are called on the screen.
/// </summary>
public static class KeyboardActions
{
    // In the order of ButtonName. Hints show the first key.
    private static readonly (PadButton? Pad, string PadLabel, Key[] Keys)[] Bindings =
    [
        (PadButton.North, "Y", [Key.R]),
        (PadButton.South, "A", [Key.F, Key.Enter, Key.NumPadEnter]),
        (PadButton.East, "B", [Key.Escape]),
        (PadButton.West, "X", [Key.E, Key.Space]),
        (PadButton.RightBumper, "RB", [Key.C, Key.PageUp]),
        (PadButton.RightTrigger, "RT", [Key.T, Key.X, Key.PageDown]),
        (PadButton.RightStick, "RS", [Key.M]),
        (PadButton.LeftBumper, "LB", [Key.Q]),
        (PadButton.LeftTrigger, "LT", [Key.B, Key.Z]),
        (PadButton.LeftStick, "LS", [Key.V]),
        (PadButton.Up, "↑", [Key.K, Key.Up]),
        (PadButton.Down, "↓", [Key.G, Key.Down]),
        (PadButton.Left, "←", [Key.Tab, Key.I, Key.Left]),
        (PadButton.Right, "→", [Key.P, Key.Right]),
        (PadButton.Start, "Start", [Key.O]),
        (PadButton.Select, "Back", [Key.H]),
        (null, "", [Key.Digit1]),
        (null, "", [Key.Digit2]),
        (null, "", [Key.Digit3]),
        (null, "", [Key.N]),
        (null, "", [Key.U]),
        (null, "", [Key.J]),
        (null, "", [Key.L]),
        (null, "", [Key.Digit4]),
        (null, "", [Key.Digit5]),
        (null, "", [Key.Digit6]),
        (null, "", [Key.Digit7]),
        (null, "", [Key.Digit8]),
        (null, "", [Key.Digit9]),
        (null, "", [Key.Digit0]),
        (null, "", [Key.Y]),
        (null, "", [Key.LeftShift]),
    ];

    public static ReadOnlySpan<Key> KeysOf(ButtonName button) => Bindings[(int)button].Keys;

    public static PadButton? PadButtonOf(ButtonName button) => Bindings[(int)button].Pad;

    /// <param name="alternative">Names the button's second key, if it has one.</param>
    public static string LabelOf(ButtonName button, GamepadType device, bool alternative = false)
    {
        var (_, padLabel, keys) = Bindings[(int)button];
        if (device is GamepadType.Xbox or GamepadType.Dualshock)
            return padLabel;
        var key = keys[alternative && keys.Length > 1 ? 1 : 0];
        return key == Key.Escape ? "Esc" : key == Key.LeftShift ? "Shift" : key.ToString().Replace("Digit", "");
    }

    /// <summary>Each component is -1, 0 or 1. Only arrows deflect the directional pad: its letters are shortcuts of the HUD.</summary>
    public static Vector2 Read(AxisName axis, InputState input) => axis switch
    {
        AxisName.LeftStick => new Vector2(Between(input, Key.A, Key.D), Between(input, Key.S, Key.W)),
        AxisName.RightStick => new Vector2(Between(input, Key.Comma, Key.Period), 0),
        _ => new Vector2(Between(input, Key.Left, Key.Right), Between(input, Key.Down, Key.Up)),
    };

    // A tap that begins and ends within one frame counts for that frame.
    private static int Between(InputState input, Key negative, Key positive) =>
        (input.Held(positive) || input.Pressed(positive) ? 1 : 0) - (input.Held(negative) || input.Pressed(negative) ? 1 : 0);
}
