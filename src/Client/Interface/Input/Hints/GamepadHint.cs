using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Shows something only while the selection is moved by keys or a gamepad.</summary>
public sealed class GamepadHint : GamepadWatcher
{
    [Authored] private SceneObject _root;

    protected override void OnLateUpdate() => Refresh();

    protected override void Refresh() => _root.SetActive(GamepadManager.Instance is { IsSelectionSteered: true });
}
