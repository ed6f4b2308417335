/*
 * Handles the altar that begins a spirit cave run: a use either asks the ladder manager to start
 * one or shows the cooldown dialog, and does nothing while a run is active.
 */
using Murvel.Client.Challenges;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Starts a run through the spirit cave.</summary>
[TypeKey<UseBehaviorBase>("spirit_cave_hub_altar")]
public sealed class UseSpiritCaveHubAltarBehavior(BattleController battle) : UseBehaviorBase(battle)
{
    public override bool IsSingleTap() => false;

    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.WorkbenchSprite;

    protected override void Action(IUseTargetController target)
    {
        if (Player.SpiritCaveModel.IsActive)
            return;

        // A cooldown of 0 tries to start a run; one of 1 still shows the dialog.
        if (Player.SpiritCaveModel.GetCooldown() < 1)
            Manager.LadderManager.SpiritCaveLadderManager.TryStartSpiritCave();
        else
            Dialogs.Get<SpiritCaveCooldownDialog>()?.Show();
    }
}
