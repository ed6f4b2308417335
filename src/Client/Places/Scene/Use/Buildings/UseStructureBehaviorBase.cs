using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>Using a building: a broken one of a friend is repaired, a hostile one is attacked, and any other serves its purpose.</summary>
public abstract class UseStructureBehaviorBase(BattleController battle) : UseBehaviorBase<IBuildingUseTarget>(battle)
{
    /// <summary>Metres; whoever stands nearer to what they repair doesn't turn to it.</summary>
    private const float TurnDistance = 0.5f;

    private readonly UseProcessHelper _processHelper = new(battle);

    protected LocationModel Location => Battle.Location;

    /// <summary>For a whole building of the player's own.</summary>
    protected virtual string Verb => "ui_hud_open";

    /// <summary>The player looks at what has to be repaired or attacked, also from close by or without the tool.</summary>
    protected virtual bool TurnsToDestroyable => false;

    /// <summary>Holding the button goes on striking a building that one blow doesn't bring down.</summary>
    public override bool IsSingleTap() => CurrentTarget is not IBuildingUseTarget { Building.IsBroken: false } target || !TakesSeveralBlows(target.Building);

    public sealed override string GetVerb(IUseTargetController target) => target switch
    {
        IBuildingUseTarget { IsBuildingFriendlyToPlayer: true, Building.IsBroken: true } => "ui_hud_mend",
        IBuildingUseTarget { IsBuildingFriendlyToPlayer: false, Building: { IsBroken: false } hostile } =>
            IsBlasted(hostile) ? "ui_hud_blast" : TakesSeveralBlows(hostile) ? "ui_hud_hold" : "ui_hud_use",
        _ => Verb,
    };

    public override void Dispose()
    {
        _processHelper.Dispose();
        base.Dispose();
    }

    /// <returns>Whether it had to be repaired or attacked, which has been begun.</returns>
    public bool ProcessDestroyableBuilding(IBuildingUseTarget target)
    {
        if (target.Building.IsBroken && target.IsBuildingFriendlyToPlayer)
            Repair(target);
        else if (!target.Building.IsBroken && CanBeDestroyed(target))
            Attack(target);
        else
            return false;
        return true;
    }

    /// <summary>It may have changed on the way to it.</summary>
    protected override bool Check(IBuildingUseTarget target) => target.CheckUse();

    protected sealed override void Action(IBuildingUseTarget target)
    {
        if (!ProcessDestroyableBuilding(target))
            Open(target);
        else if (TurnsToDestroyable)
            TurnTo(target);
    }

    /// <summary>What the building is for.</summary>
    protected abstract void Open(IBuildingUseTarget target);

    /// <returns>Whether it is a building site that needs hands, to which the player has been set.</returns>
    protected bool TryConstructByHand(IBuildingUseTarget target)
    {
        if (!target.Building.IsUnderConstruction() || target.Building.Description.Construction is not { ManualConstruction: true })
            return false;

        Owner.Command.ManualConstruction(target, target.Building, isPlayer: true, ownerLock: null);
        return true;
    }

    /// <summary>Of what breaks an enemy's building open.</summary>
    protected static string? GetDestructToolIcon(IUseTargetController target) =>
        target is IBuildingUseTarget { IsBuildingFriendlyToPlayer: false, Building: { IsBroken: false } building } ? building.Description.View.DestructToolIcon : null;

    private bool IsBlasted(BuildingModel building) =>
        World.References.InventoryStacks.GetValueOrDefault(building.DestructToolTag) is { ToolDescription.IsDynamite: true };

    private bool TakesSeveralBlows(BuildingModel building) =>
        SiegeAction.FindSiegeTool(building, PlayerModel) is { Tool: { IsDynamite: false } tool } && tool.ToolDamage < building.Health;

    private bool CanBeDestroyed(IBuildingUseTarget target) =>
        target.Building.DestructToolTag.Length > 0 && (!target.IsBuildingFriendlyToPlayer || Manager.TestBreakHomeBuildings);

    private void Repair(IBuildingUseTarget target)
    {
        if (!PlayerModel.Position.IsInRangeXZ(target.GetOrigin().Position, TurnDistance))
            TurnTo(target);
        _processHelper.StartProcess(
            target.GetOrigin(), target.Building.RepairTime, target.Building.Description.View.Sounds.RepairSound,
            World.References.AudioViews.GetValueOrDefault("sounds_builder_repairing"), target.Repair);
    }

    private void Attack(IBuildingUseTarget target)
    {
        var building = target.Building;
        switch (PlayerModel.SiegeBuilding(building, Location))
        {
            case DynamiteAction dynamite:
                _processHelper.Watch(target.GetOrigin(), dynamite, dynamite.AttachDuration, () =>
                    Manager.AnalyticsManager.SendResourceSpend(dynamite.Tool.Id, "explosion", building.DestructToolCost, "explosion", ""));
                break;
            case null when World.References.InventoryStacks.GetValueOrDefault(building.DestructToolTag) is { } tool:
                Battle.ContextOffersController?.UseStructureFailed(tool.Id, building.Description.Id);
                if (tool.ToolDescription is { IsDynamite: true } && building.DestructToolCost > 1)
                    Notify("ui_notify_required_dynamite_tool".ToLocalized(NameOf(tool), building.DestructToolCost));
                else
                    NotifyRequiredTool(tool);
                break;
        }
    }
}
