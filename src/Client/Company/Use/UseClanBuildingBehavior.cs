/*
 * Four use behaviours, each with its own key and its own sort of target: a clan building, a
 * module, a defence post and the monument of the top clans. Check, where it is overridden, decides
 * whether the target can be used, and Action opens the window. The first three hand that window a
 * context made of the target's model and the battle's location; the last shows a dialog that needs
 * none.
 */
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Company;
using Murvel.Shared.Factories;

namespace Murvel.Client.Company;

/// <summary>Opens the window of a building of the player's own clan.</summary>
[TypeKey<UseBehaviorBase>("clan_building")]
public sealed class UseClanBuildingBehavior(BattleController battle) : UseBehaviorBase<ClanBuildingController>(battle)
{
    public override bool IsSingleTap() => false;

    /// <summary>
    /// Buildings and defence posts ask for the own clan's base; modules leave the question to the
    /// base class.
    /// </summary>
    protected override bool Check(ClanBuildingController target) => Battle.Location.IsMyClanBase;

    protected override void Action(ClanBuildingController target)
    {
        TurnTo(target);
        Dialogs.ShowFullscreenDialog(new ClanBuildingDialogPanelContext(Battle.Location, target.ClanBuilding, isTooFar: false));
    }
}

/// <summary>Opens the window of a module.</summary>
[TypeKey<UseBehaviorBase>("building_module")]
public sealed class UseBuildingModuleBehaviour(BattleController battle) : UseBehaviorBase<BuildingModuleController>(battle)
{
    public override bool IsSingleTap() => false;

    protected override void Action(BuildingModuleController target)
    {
        TurnTo(target);
        Dialogs.ShowFullscreenDialog(new BuildingModuleDialogPanelContext(target.Module, Battle.Location, target.Building, isTooFar: false));
    }
}

/// <summary>Opens the window of a post, once the clan can pay for its defence.</summary>
[TypeKey<UseBehaviorBase>("defence_slot")]
public sealed class UseDefenceSlotBehaviour(BattleController battle) : UseBehaviorBase<DefenceSlotController>(battle)
{
    protected override bool Check(DefenceSlotController target) => Battle.Location.IsMyClanBase;

    protected override void Action(DefenceSlotController target)
    {
        // The builder is asked on use and not in Check, so a post can be usable and still open no
        // window.
        if (Battle.Location.Builder.CheckDefenceModeAvailable())
            Dialogs.ShowFullscreenDialog(new DefenceSlotDialogContext(target.DefenceSlot, Battle.Location, target.Building));
    }
}

/// <summary>Shows the best clans.</summary>
[TypeKey<UseBehaviorBase>("top_clans_monument")]
public sealed class UseTopClansMonumentBehaviour(BattleController battle) : UseBehaviorBase(battle)
{
    public override bool IsSingleTap() => false;

    /// <summary>
    /// The class takes targets of any type; its key is the same text as the monument's
    /// ControllerTag.
    /// </summary>
    protected override void Action(IUseTargetController target) => Dialogs.Get<LadderTopClansDialog>()?.Show();
}
