using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>One wave of a cursed nexus.</summary>
public sealed class CursedNexusStageDescription(RawNode node, References references)
{
    /// <summary>It starts when the nexus is down to this percentage.</summary>
    public int Amount { get; } = node.GetInt("amount");

    public IReadOnlyList<AvatarContainerDescription> AvatarContainers { get; } =
        node.GetStringList("avatar_containers").ConvertAll(id => references.AvatarContainers[id]);
}
