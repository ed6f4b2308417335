using System.Numerics;
using Murvel.Platform.Input;
using Murvel.Platform.Storage;

namespace Murvel.Client.Interface;

/// <summary>
/// Which keys, and which button of a real gamepad, stand for each virtual button; and what they are called on the screen. The player
/// can change the first key of each.
/// </summary>
public sealed class KeyboardActions
{
    private const string PreferencePrefix = "key_";

    /// <summary>They move the selection, confirm and go back, whatever else a player has changed.</summary>
    private static readonly Key[] Fixed = [Key.Up, Key.Down, Key.Left, Key.Right, Key.Enter, Key.NumPadEnter, Key.Escape];

    // In the order of ButtonName. Hints show the first key. A gamepad has too few buttons for the HUD, so those with a plus count there
    // while Select is held.
    private static readonly (PadButton? Pad, string PadLabel, Key[] Keys)[] Bindings =
    [
        (PadButton.North, "Y", [Key.R]),
        (PadButton.South, "A", [Key.F, Key.Enter, Key.NumPadEnter]),
        (PadButton.East, "B", [Key.Escape]),
        (PadButton.West, "X", [Key.E, Key.Space]),
        (PadButton.RightBumper, "RB", [Key.C, Key.PageUp]),
        (PadButton.RightTrigger, "RT", [Key.T, Key.X, Key.PageDown]),
        (PadButton.RightStick, "RS", [Key.Delete]),
        (PadButton.LeftBumper, "LB", [Key.Q]),
        (PadButton.LeftTrigger, "LT", [Key.B, Key.Z]),
        (PadButton.LeftStick, "LS", [Key.V]),
        (PadButton.Up, "↑", [Key.K, Key.Up]),
        (PadButton.Down, "↓", [Key.G, Key.Down]),
        (PadButton.Left, "←", [Key.Tab, Key.I, Key.Left]),
        (PadButton.Right, "→", [Key.P, Key.Right]),
        (PadButton.Start, "Start", [Key.O]),
        (PadButton.Select, "Back", [Key.H]),
        (PadButton.Left, "+←", [Key.Digit1]),
        (PadButton.Up, "+↑", [Key.Digit2]),
        (PadButton.Right, "+→", [Key.Digit3]),
        (null, "", [Key.Digit4]),
        (PadButton.Start, "+Start", [Key.Semicolon]),
        (PadButton.RightBumper, "+RB", [Key.U]),
        (PadButton.LeftBumper, "+LB", [Key.Comma]),
        (null, "", [Key.Period]),
        (PadButton.North, "+Y", [Key.H]),
        (PadButton.Down, "+↓", [Key.Digit5]),
        (PadButton.East, "+B", [Key.Digit6]),
        (PadButton.LeftTrigger, "+LT", [Key.Digit7]),
        (PadButton.RightStick, "+RS", [Key.Digit8]),
        (PadButton.LeftStick, "+LS", [Key.Digit9]),
        (PadButton.RightTrigger, "+RT", [Key.Digit0]),
        (PadButton.South, "+A", [Key.Y]),
        (PadButton.West, "+X", [Key.LeftControl]),
        (PadButton.RightStick, "RS", [Key.M]),
        (null, "", [Key.Y]),
        (PadButton.LeftStick, "+LS", [Key.Slash]),
        (PadButton.Start, "Start", [Key.Minus]),
        (PadButton.Select, "Back", [Key.U]),
        (null, "", [Key.H]),
        (null, "", [Key.Backspace]),
        (null, "↑", [Key.N]),
        (null, "", [Key.W]),
        (null, "", [Key.S]),
        (null, "", [Key.A]),
        (null, "", [Key.D]),
        (null, "", [Key.J]),
        (null, "", [Key.L]),
    ];

    /// <summary>Their keys are newer than the choices of some players, who may have given them to other buttons.</summary>
    private static readonly ButtonName[] Newer = [ButtonName.Log, ButtonName.Shop];

    private readonly Preferences _preferences;
    private readonly Key[] _first;
    private Key[][] _keys = [];

    public KeyboardActions(Preferences preferences)
    {
        _preferences = preferences;
        _first = [.. Bindings.Index().Select(each => (Key)preferences.GetInt(PreferenceOf((ButtonName)each.Index), (int)each.Item.Keys[0]))];
        foreach (var button in Newer)
        {
            if (_first.Count(key => key == _first[(int)button]) > 1 && !preferences.Has(PreferenceOf(button)))
                _first[(int)button] = Bindings.Select(static each => each.Keys[0]).Except(_first).FirstOrDefault(IsFree, _first[(int)button]);
        }

        CollectKeys();
    }

    public bool IsChanged => _first.Index().Any(static each => each.Item != Bindings[each.Index].Keys[0]);

    public static PadButton? PadButtonOf(ButtonName button) => Bindings[(int)button].Pad;

    public static bool NeedsSelect(ButtonName button) => Bindings[(int)button].PadLabel.StartsWith('+');

    /// <summary>Whether the player may give the key another meaning.</summary>
    public static bool IsFree(Key key) => !Fixed.Contains(key);

    public ReadOnlySpan<Key> KeysOf(ButtonName button) => _keys[(int)button];

    /// <summary>Makes a free key the button's first. All that had it as their own first, one in the HUD and one in windows, get the old one in exchange.</summary>
    public void Assign(ButtonName button, Key key)
    {
        var old = _first[(int)button];
        _first.AsSpan().Replace(key, old);
        _first[(int)button] = key;
        Store();
    }

    public void Reset()
    {
        foreach (var (index, binding) in Bindings.Index())
            _first[index] = binding.Keys[0];
        Store();
    }

    /// <param name="alternative">Names the button's second key, if it has one.</param>
    public string LabelOf(ButtonName button, GamepadType device, bool alternative = false)
    {
        var (padLabel, keys) = (Bindings[(int)button].PadLabel, _keys[(int)button]);
        if (device is GamepadType.Xbox or GamepadType.Dualshock)
            return padLabel;
        return NameOf(keys[alternative && keys.Length > 1 ? 1 : 0]);
    }

    /// <summary>Each component is -1, 0 or 1.</summary>
    public Vector2 Read(AxisName axis, InputState input) => axis switch
    {
        AxisName.LeftStick => new Vector2(
            Between(input, KeysOf(ButtonName.WalkLeft), KeysOf(ButtonName.WalkRight)),
            Between(input, KeysOf(ButtonName.WalkBack), KeysOf(ButtonName.WalkForward))),
        AxisName.RightStick => new Vector2(Between(input, KeysOf(ButtonName.TurnLeft), KeysOf(ButtonName.TurnRight)), 0),
        _ => new Vector2(
            // The key that opens the murvels moves nothing, or it would choose "Quit" beside "Cancel".
            Between(input, KeysOf(ButtonName.Left), [Key.Right]),
            Between(input, KeysOf(ButtonName.Down), KeysOf(ButtonName.Up))),
    };

    private static string PreferenceOf(ButtonName button) => PreferencePrefix + button;

    private static string NameOf(Key key) => key switch
    {
        Key.Escape => "Esc",
        Key.Delete => "Del",
        Key.Backspace => "⌫",
        Key.LeftControl or Key.RightControl => "Ctrl",
        Key.Comma => ",",
        Key.Period => ".",
        Key.Semicolon => ";",
        Key.Apostrophe => "'",
        Key.Slash => "/",
        Key.Backslash => "\\",
        Key.Minus => "-",
        Key.Equals => "=",
        Key.LeftBracket => "[",
        Key.RightBracket => "]",
        Key.Backquote => "`",
        _ => key.ToString().Replace("Digit", "").Replace("Left", ""),
    };

    // A tap that begins and ends within one frame counts for that frame.
    private static int Between(InputState input, ReadOnlySpan<Key> negative, ReadOnlySpan<Key> positive) =>
        (IsDown(input, positive) ? 1 : 0) - (IsDown(input, negative) ? 1 : 0);

    private static bool IsDown(InputState input, ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys)
        {
            if (input.Held(key) || input.Pressed(key))
                return true;
        }

        return false;
    }

    /// <summary>A key that is the first of one button is no further key of another.</summary>
    private void CollectKeys() =>
        _keys = [.. Bindings.Select((binding, index) => (Key[])[_first[index], .. binding.Keys[1..].Except(_first)])];

    private void Store()
    {
        CollectKeys();
        foreach (var (index, key) in _first.Index())
        {
            if (key == Bindings[index].Keys[0])
                _preferences.Delete(PreferenceOf((ButtonName)index));
            else
                _preferences.Set(PreferenceOf((ButtonName)index), (int)key);
        }

        _preferences.Save();
    }
}
