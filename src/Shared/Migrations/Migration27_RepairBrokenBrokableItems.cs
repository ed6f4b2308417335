using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Lifts worn-out items to the least durability that can still be repaired.</summary>
public sealed class Migration27_RepairBrokenBrokableItems : Migration
{
    /// <summary>Share of the maximum.</summary>
    private const double MinDurability = 0.02;

    public override void Run(RawNode data) => ItemWalker.Walk(data, ItemWalker.ForEachItemInCell(stack =>
    {
        if (stack.GetString("_t") == "durability" && stack.GetDouble("durability") < MinDurability)
            stack["durability"] = MinDurability;
    }));
}
