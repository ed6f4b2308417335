using Murvel.Model.Items;

namespace Murvel.Model.Core;

/// <summary>Amounts and values by the ids of an item's stats.</summary>
internal static class StatAmountsExtension
{
    /// <summary>Draws each amount once, in order.</summary>
    public static Dictionary<string, float> GenerateAll(this IReadOnlyDictionary<string, IAmount>? amounts, IEntity entity, World world) =>
        amounts?.ToDictionary(stat => stat.Key, stat => (float)stat.Value.Generate(entity, world)) ?? [];

    public static Dictionary<string, IAmount> ToConstants(this IReadOnlyDictionary<string, float> values) =>
        values.ToDictionary(stat => stat.Key, IAmount (stat) => new SingleAmount(stat.Value));

    /// <summary>Turns fluct modifiers into positions within the spreads of the item's stats.</summary>
    public static Dictionary<string, float> ToFlucts(this IReadOnlyDictionary<string, float> modifiers, InventoryStackDescription item) =>
        modifiers.ToDictionary(stat => stat.Key, stat => item.Stats[stat.Key].GetFluct(stat.Value));
}
