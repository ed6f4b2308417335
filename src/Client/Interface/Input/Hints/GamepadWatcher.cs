using Murvel.Client.Core;

namespace Murvel.Client.Interface;

/// <summary>Base of views whose look follows the device that the player uses.</summary>
public abstract class GamepadWatcher : ControllerBase
{
    protected static bool IsGamepadInUse => GamepadManager.Instance is { IsGamepadConnected: true };

    protected override void OnEnable()
    {
        ListenWhileShown(GamepadManager.Instance, nameof(GamepadManager.OnGamepadChanged), Refresh);
        Refresh();
    }

    protected abstract void Refresh();
}
