using Murvel.Client.Core;
using Murvel.Platform.Objects;

namespace Murvel.Client.Support;

/// <summary>Has the player's character gather and fight on its own while it is on.</summary>
public sealed class PlayerBot : Component
{
    protected override void OnUpdate()
    {
        if (GameManager.Instance?.BattleController is not { IsPlaying: true } battle)
            return;

        battle.PlayerController.AutoExitFromLocation?.DisabledByBenchmark = true;
        // A blow or a message can end the mode.
        if (battle.Player.Character is { IsDead: false, States.Auto.Activated: false })
            battle.BattleUiController.Container.MainUiController.Container.AutoUseController.SetButtonActive(true);
    }

    protected override void OnDisable()
    {
        if (GameManager.Instance?.BattleController is not { IsPlaying: true } battle)
            return;

        battle.PlayerController.AutoExitFromLocation?.DisabledByBenchmark = false;
        battle.BattleUiController.Container.MainUiController.Container.AutoUseController.SetButtonActive(false);
    }
}
