using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Core;

namespace Murvel.Client.Places;

/// <content>The player's death. The death screen goes on from here, and the next scene wakes the player.</content>
public sealed partial class BattleController
{
    /// <summary>Seconds by which all that a death costs is in the profile.</summary>
    private const float DeathSaveDelay = 1;

    private void HandlePlayerDead(GameCharacterController player)
    {
        Manager.DialogsManager.CloseAllDialogs();
        var (reason, lastHit) = (PlayerController.GetDeathReason(), player.Model.LastHit);
        var cause = lastHit.BuildingId is { Length: > 0 } building ? building : lastHit.Attacker?.AvatarId;
        Manager.ClanPvPManager.RegisterPlayerDeath(Location);
        BattleAnalytics?.SendDeath(cause ?? DeathReasonsModel.GetReasonStr(reason), Player.DeathReasons.GetTotalDeathsCount() == 0);
        ContextOffersController?.OnPlayerDeath(reason);
        BattleUiController.SetState(BattleUiState.Default);
        BattleUiController.LockUi(new UiLock("player_death"));
        BattleUiController.ShowDamageVignette();
        Player.DeathReasons.RegisterDeath(reason);
        FinishRaid();
        Manager.DeferredCall(DeathSaveDelay, Player.DemandingSave.SetLogicSave);
    }
}
