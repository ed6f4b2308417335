/*
 * Keeps just one of two authored objects active, chosen again from the current gamepad type each
 * time Refresh runs.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>Shows what the player walks with: the keys, or a stick.</summary>
public sealed class TutorialGamepadMoveHint : GamepadWatcher
{
    [Authored] private SceneObject _keys;
    [Authored] private SceneObject _stick;

    public Rect Root => (Rect)Transform;

    protected override void Refresh()
    {
        // Without a GamepadManager instance the pattern doesn't match, so the keys are shown.
        var hasStick = GamepadManager.Instance is { GamepadType: not GamepadType.Keyboard };
        _keys.SetActive(!hasStick);
        _stick.SetActive(hasStick);
    }
}
