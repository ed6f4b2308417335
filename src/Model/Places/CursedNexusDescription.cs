using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The waves that a cursed nexus releases as it is broken down.</summary>
public sealed class CursedNexusDescription
{
    public CursedNexusDescription(RawNode node, References references)
    {
        foreach (var stage in node.GetNodeList("stages").Select(stage => new CursedNexusStageDescription(stage, references)))
            Stages.Add(stage.Amount, stage);
    }

    /// <summary>By their amount.</summary>
    public OrderedDictionary<int, CursedNexusStageDescription> Stages { get; } = [];
}
