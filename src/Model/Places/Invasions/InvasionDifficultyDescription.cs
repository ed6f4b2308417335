using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The band that attacks a player of certain story levels.</summary>
public sealed class InvasionDifficultyDescription
{
    public InvasionDifficultyDescription(RawNode node, References references)
    {
        Difficulty = node.GetInt("difficulty");
        MinBpLevel = node.GetInt("min_bp_level");
        MaxBpLevel = node.GetInt("max_bp_level");
        var limits = node.GetIntList("max_steal_stacks");
        Attackers = [.. node.GetStringList("avatar_containers").Select(
            (id, i) => new InvasionAttackerDescription(references.AvatarContainers[id], i < limits.Count ? limits[i] : 1))];
        node.Require(limits.Count <= Attackers.Count, "max_steal_stacks", "has more entries than there are attackers");
    }

    public int Difficulty { get; }

    public int MinBpLevel { get; }

    public int MaxBpLevel { get; }

    public IReadOnlyList<InvasionAttackerDescription> Attackers { get; }
}

/// <summary>One member of a band, and how many stacks it can carry off.</summary>
public sealed record InvasionAttackerDescription(AvatarContainerDescription AvatarContainer, int MaxStealStacks);
