using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>How likely a board is to offer a quest, by the player's level and the quest's tier.</summary>
public sealed class QuestWeightDistributionDescription(string id, RawNode node) : Description(id)
{
    private readonly float[][] _bands = ReadBands(node, index => $"t{index + 1}");

    /// <summary>Indexes outside the table take the nearest value.</summary>
    public float GetWeight(int levelIndex, int tierIndex) => Nearest(Nearest(_bands, levelIndex), tierIndex);

    internal static T Nearest<T>(T[] values, int index) => values[Math.Clamp(index, 0, values.Length - 1)];

    internal static float[][] ReadBands(RawNode node, Func<int, string> getKey)
    {
        var levels = node.GetNode("levels");
        float[][] bands =
            [.. levels.Keys.Select(levels.GetNode)
                .Select(band => Enumerable.Range(0, band.Count).Select(i => band.GetFloat(getKey(i))).ToArray())];
        node.Require(bands.Length > 0 && bands.All(band => band.Length > 0), "levels", "needs a weight in every band");
        return bands;
    }
}
