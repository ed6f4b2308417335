using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Breaks a chest open with the one tool that can, and wears the tool.</summary>
[TypeKey<UseBehaviorBase>("locked_chest")]
public sealed class UseLockedLootObjectBehavior(BattleController battle) : UseLootObjectBehavior(battle)
{
    /// <summary>Points of durability.</summary>
    private const int Wear = 7;

    protected override bool CheckLocks(LootObjectModel loot)
    {
        if (FindTool(loot) is not null)
            return true;

        NotifyRequiredTool(World.References.InventoryStacks[loot.Description.UnlockRequirementStackId]);
        return false;
    }

    protected override void OnUnlocked(LootObjectModel loot)
    {
        if (FindTool(loot) is not var (inventories, tool))
            return;

        tool.ChangeDurability(-Wear);
        if (!tool.IsBroken)
            return;

        Manager.AnalyticsManager.SendResourceSpend(
            tool.GetDescription().Id, "broken", tool.GetAmount(), "broken", "", subVia: tool.Rating?.Id);
        World.WorldEventBus.SendDurabilityItemBroken(tool);
        if (tool.ShouldBeRemoved)
            inventories.RemoveStack(tool);
    }

    /// <summary>A worn one comes before one in the bag. A broken one opens nothing.</summary>
    private (IInventories Inventories, DurabilityInventoryStack Tool)? FindTool(LootObjectModel loot)
    {
        foreach (var inventories in (IInventories[])[PlayerModel.Equip, PlayerModel.Inventories])
        {
            foreach (var cell in inventories.Cells)
            {
                if (cell.Stack is DurabilityInventoryStack { IsBroken: false } tool
                    && tool.GetDescription().Id == loot.Description.UnlockRequirementStackId)
                    return (inventories, tool);
            }
        }

        return null;
    }
}
