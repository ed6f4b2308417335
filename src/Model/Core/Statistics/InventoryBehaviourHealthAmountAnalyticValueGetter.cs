/*
 * Turns the stack id in an event's value field into that food's health figure, which the base
 * class then signs and multiplies.
 */
using Murvel.Model.Items;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>An event counts the health that the food in its value field gives.</summary>
[TypeKey<AnalyticValueGetter>("inventory_behaviour_health_amount")]
public sealed class InventoryBehaviourHealthAmountAnalyticValueGetter(RawNode node, References references) : AnalyticValueGetter(node)
{
    protected override double? GetValueParse(IReadOnlyDictionary<string, string> data, AnalyticEventValueWatcherDescription watcher)
    {
        // An unknown id or a stack that isn't food counts 0, not null, so no warning is logged.
        var food = references.InventoryStacks.GetValueOrDefault(data[watcher.ValueField]);
        if (food is not { UseBehaviour: FoodInventoryItemBehaviourDescription })
            return 0;

        // Regeneration is read only when the health stat is absent; a health stat of 0 still wins.
        var stat = food.Stats.GetValueOrDefault(FoodInventoryItemBehaviourDescription.HealthStat)
            ?? food.Stats.GetValueOrDefault(FoodInventoryItemBehaviourDescription.HealthRegenStat);
        return stat?.Default ?? 0;
    }
}
