/*
 * Resets the catching tries when the scene is set up and cancels a catch still going on when it is
 * disposed. In between, each successful catch removes the creature from the location and vibrates.
 */
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Client.Places;

/// <summary>Takes a caught creature out of the location.</summary>
public sealed class CatchSystemController : BattleBehaviour, IBattlePart
{
    public CatchSystemController(BattleController battle) : base(battle)
    {
        CatchSystem.ResetCatchingTries();
        Listen(CatchSystem, nameof(CatchSystem.OnAfterSuccessCatching), HandleCaught);
    }

    private CatchSystem CatchSystem => Player.Pets.CatchSystem;

    public override void Dispose()
    {
        base.Dispose();
        CatchSystem.CancelCatching();
    }

    private void HandleCaught(CharacterModel creature, PetModel pet)
    {
        // The pet can rank below the creature it came from: rank 2 from a creature of rank 3
        // brings the warning, equal ranks do not.
        if (pet.CharacterModel.Rank < creature.Rank)
            Notify("ui_hud_murvel_catch_status_codex_downgrade".ToLocalized(), BattleUiNotifyHudType.Warning);
        Battle.Location.RemoveLocationObject(creature);
        Manager.VibrationManager.Vibrate(VibrationEvent.CatchSuccess);
    }
}
