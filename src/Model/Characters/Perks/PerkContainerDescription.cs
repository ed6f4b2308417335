using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>Perks to draw one from, by weight.</summary>
public sealed class PerkContainerDescription(string id, List<RawNode> nodes, References references) : Description(id)
{
    public IReadOnlyList<PerkContainerItemDescription> Items { get; } =
        nodes.ConvertAll(node => new PerkContainerItemDescription(node.GetFloat("weight"), references.Perks[node.GetString("perk_id")]));
}

/// <summary>One perk of a container.</summary>
public sealed record PerkContainerItemDescription(float Weight, PerkDescription Perk);
