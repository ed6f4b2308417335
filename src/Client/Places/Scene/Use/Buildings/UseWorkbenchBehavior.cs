using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Opens the window of a workbench, or helps to build it.</summary>
[TypeKey<UseBehaviorBase>("workbench")]
public sealed class UseWorkbenchBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    private readonly Subscriptions _closing = new();

    /// <summary>The player stands before this one, and gives it a hand as soon as its window closes.</summary>
    public WorkbenchBuildingModel? Opened { get; private set; }

    public override void Dispose()
    {
        _closing.End();
        base.Dispose();
    }

    protected override void Open(IBuildingUseTarget target)
    {
        if (TryConstructByHand(target) || target.Building.IsUnderConstruction())
            return;

        Manager.SoundManager.PlaySound("sounds_character_workbench_interact");
        if (target.Building is not WorkbenchBuildingModel building)
            return;
        var context = WorkbenchWindows.CreateContext(building, Location);
        context.PlayOpenSound = false;
        if (context is WorkbenchBuildingDialogContext opened)
            opened.IsAtHand = true;
        Manager.DialogsManager.ShowFullscreenDialog(context);
        _closing.End();
        Opened = building;
        _closing.Add(
            Manager.DialogsManager.FullscreenDialogHost, nameof(FullscreenDialogHost.OnBeforeHideLastFullscreenDialog),
            (DialogContext? _) => LendAHand(target, building));
    }

    /// <summary>The player stands at the workbench when its window closes, and does what is queued there until they walk away.</summary>
    private void LendAHand(IBuildingUseTarget target, WorkbenchBuildingModel building)
    {
        _closing.End();
        Opened = null;
        var wantsWork = building.Workbench is { Description: { ManualCraft: true, DisablePlayerWork: false } } workbench
            && workbench.ShouldAssignWorkers();
        if (wantsWork && Battle.IsPlaying && target.CheckUse() && !building.IsBroken && !Player.Invasion.IsUnderAttack)
            Owner.Command.ManualCraft(target, building, isPlayer: true, ownerLock: null);
    }
}
