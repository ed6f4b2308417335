using System.Text.RegularExpressions;

namespace Murvel.Client.Interface;

/// <summary>
/// Puts the player's own keys into texts: "{key:West}" becomes the name of that <see cref="ButtonName"/>'s key, and "{key:Move}" of those
/// that walk and move the selection.
/// </summary>
public static partial class KeyNames
{
    private static readonly ButtonName[] MoveKeys = [ButtonName.WalkForward, ButtonName.WalkLeft, ButtonName.WalkBack, ButtonName.WalkRight];

    public static string Fill(string text) => text.Contains("{key:", StringComparison.Ordinal) && GamepadManager.Instance is not null
        ? Place().Replace(text, static place => NameOf(place.Groups[1].Value, GamepadManager.Instance))
        : text;

    private static string NameOf(string name, GamepadManager gamepad) =>
        string.Concat(ButtonsOf(name, gamepad.GamepadType).Select(button => gamepad.Keys.LabelOf(button, gamepad.GamepadType)));

    /// <summary>A gamepad's stick is called like its button.</summary>
    private static ButtonName[] ButtonsOf(string name, GamepadType device) =>
        name != "Move" ? [Enum.Parse<ButtonName>(name)] : device == GamepadType.Keyboard ? MoveKeys : [ButtonName.L3];

    [GeneratedRegex(@"\{key:(\w+)\}")]
    private static partial Regex Place();
}
