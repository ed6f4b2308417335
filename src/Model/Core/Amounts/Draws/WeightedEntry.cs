using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>One outcome of a weighted draw, which takes part only while its requirement holds.</summary>
public abstract class WeightedEntry(RawNode node, References references)
{
    public float Weight { get; } = node.GetFloat("weight");

    public IRequirement? Requirement { get; } = node.TryGetRule<IRequirement>("requirement", references);

    /// <summary>Draws one of the entries that take part, or null when none does.</summary>
    public static T? Draw<T>(IReadOnlyList<T> entries, IEntity entity, World world)
        where T : WeightedEntry
    {
        var eligible = entries.Where(entry => entry.Requirement?.Check(entity, world) ?? true).ToList();
        return Pick(eligible, world.Randoms.EngineRange(0f, 1f));
    }

    /// <summary>The first entry whose cumulative share reaches the roll, from 0 to 1. The last takes what rounding leaves over.</summary>
    public static T? Pick<T>(IReadOnlyList<T> entries, float roll)
        where T : WeightedEntry
    {
        var sum = entries.Aggregate(0f, (total, entry) => total + entry.Weight);
        float reached = 0;
        foreach (var entry in entries)
        {
            reached += entry.Weight;
            if (roll <= reached / sum)
                return entry;
        }

        return entries.Count > 0 ? entries[^1] : null;
    }
}
