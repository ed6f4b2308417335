/*
 * Gathers from resources and picks up dropped piles. Check guards each use: it looks for a
 * fitting, unbroken tool and for room in the inventory, and tells the player what is missing.
 * Action then sends QuickLoot if the pile holds anything to take, or else a Harvest of one hit.
 * The two share _isMovingOnAction, by which a use made while moving causes the next Check to fail.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Gathers a resource, a blow a use; a dropped pile is picked up whole.</summary>
[TypeKey<UseBehaviorBase>("resource")]
public sealed class UseResourceBehavior(BattleController battle) : UseBehaviorBase<LocationResourceController>(battle)
{
    /// <summary>
    /// Kept between uses to save a new list each time; only valid within one Action.
    /// </summary>
    private readonly List<IInventoryCell> _cellListQuery = [];
    private bool _isMovingOnAction;

    public override bool IsSingleTap() => false;

    /// <summary>
    /// A tool tag makes it gathering; without one, or for another kind of target, it is taking.
    /// </summary>
    public override string GetVerb(IUseTargetController target) =>
        target is LocationResourceController { ResourceModel.Description.ToolTag.Length: > 0 } ? "ui_hud_gather" : "ui_hud_take";

    /// <summary>Without one in the design, the tool that it takes.</summary>
    public override string? GetSprite(IUseTargetController target)
    {
        var resource = ((LocationResourceController)target).ResourceModel;
        if (resource.Description is not { UseIcon: "", ToolTag.Length: > 0 })
            return resource.Description.UseIcon;
        // The player's own matching tool comes first, then the tool that the resource names; null
        // if there is neither.
        return (resource.FindTagTool(PlayerModel, out _, out var tool) ? tool.GetDescription() : resource.FindToolDescription())?.Sprite;
    }

    protected override bool Check(LocationResourceController target)
    {
        // Who steers away on arrival doesn't want the blow: that ends the press.
        var wasMoving = _isMovingOnAction;
        // Cleared on reading, so the flag costs one Check only and the one after it looks at the
        // tool again.
        _isMovingOnAction = false;
        return !wasMoving && CheckTool(target.ResourceModel);
    }

    protected override void Action(LocationResourceController target)
    {
        // Direction is null while the player isn't steering. If it is set, no command is sent and
        // the flag is left for Check.
        _isMovingOnAction = PlayerModel.Movement.Direction is not null;
        if (_isMovingOnAction)
            return;

        // Otherwise the cells of the last pile would be looted along with this one.
        _cellListQuery.Clear();
        if (target.ResourceModel is { Description.InteractBehaviour.TakeLootInventory: true, Loot: { } loot })
        {
            foreach (var cell in loot.Cells)
            {
                if (!cell.IsEmpty())
                    _cellListQuery.Add(cell);
            }
        }

        // A pile with 4 cells, 3 of them empty, gives one cell and goes to QuickLoot; with all 4
        // empty it is harvested like any resource.
        if (_cellListQuery.Count > 0)
            Owner.Command.QuickLoot(target, _cellListQuery, isPlayer: true, CommandLock, animate: true);
        else
            Owner.Command.Harvest(target, oneHit: true, isPlayer: true, CommandLock);
    }

    private bool CheckTool(ResourceObjectModel resource)
    {
        if (resource.GetTool(PlayerModel) is not { } tool)
        {
            // Offers hear of the failure even if no needed tool is found to name.
            Battle.ContextOffersController?.GatherFailed(resource.Description.Id);
            if (resource.FindToolDescription() is { } needed)
                NotifyRequiredTool(needed);
            return false;
        }

        // Comes after the search for a tool, as a broken one still counts as found there.
        if (tool.TryGetBrokenStack(out var broken))
        {
            Notify(broken.GetDescription().IsAxe ? "broken_axe".ToLocalized() : "broken_pickaxe".ToLocalized(), limited: true);
            return false;
        }

        if (resource.CheckInventoryRequirement(PlayerModel))
            return true;

        Notify("ui_notify_inventory_is_full".ToLocalized(), BattleUiNotifyHudType.Warning);
        return false;
    }
}
