using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Shows something only while the player uses a gamepad, or keys as one.</summary>
public sealed class GamepadHint : GamepadWatcher
{
    [Authored] private SceneObject _root;

    protected override void Refresh() => _root.SetActive(IsGamepadInUse);
}
