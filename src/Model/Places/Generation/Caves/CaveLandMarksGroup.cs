/*
 * Turns a raw node of design data into a landmark budget with its kinds, and Save writes them back
 * under the same four keys, so a key renamed on one side alone would lose its value on a round
 * trip.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Kinds of cave landmarks that share a budget.</summary>
public sealed class CaveLandMarksGroup(RawNode node)
{
    public string Comment { get; } = node.GetString("comment");

    public int MinAmount { get; } = node.GetInt("min_amount");

    public int MaxAmount { get; } = node.GetInt("max_amount");

    public IReadOnlyList<CaveLandMark> Landmarks { get; } =
        node.GetNodeList("landmarks").ConvertAll(landmark => new CaveLandMark(landmark));

    public RawNode Save() => new()
    {
        ["comment"] = Comment,
        ["min_amount"] = MinAmount,
        ["max_amount"] = MaxAmount,
        ["landmarks"] = new RawList(Landmarks.Select(landmark => landmark.Save())),
    };
}
