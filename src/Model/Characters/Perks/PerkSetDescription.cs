using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>The containers that a new pet's perks are drawn from, by weight.</summary>
public sealed class PerkSetDescription(string id, List<RawNode> nodes, References references) : Description(id)
{
    public IReadOnlyList<PerkSetItemDescription> Items { get; } = nodes.ConvertAll(
        node => new PerkSetItemDescription(node.GetFloat("weight"), references.PerkContainers[node.GetString("perk_container_id")]));
}

/// <summary>One container of a set.</summary>
public sealed record PerkSetItemDescription(float Weight, PerkContainerDescription PerkContainer);
