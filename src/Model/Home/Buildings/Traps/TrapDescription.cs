using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>What a trap does to those who walk into it.</summary>
public sealed class TrapDescription(string id, RawNode node) : Description(id)
{
    private readonly HashSet<string> _mobFilter = [.. node.GetIds<AvatarDescription>("mob_filter")];

    /// <summary>Of the one hit; 0 for none.</summary>
    public int Damage { get; } = node.GetInt("damage", 1);

    public DotEffectDescription? DotEffect { get; } = node.GetNode("dot_effect", noFail: true) is { } dot ? new(dot) : null;

    public SlowdownEffectDescription? SlowdownEffect { get; } = node.GetNode("slowdown_effect", noFail: true) is { } slow ? new(slow) : null;

    /// <summary>Whether it reacts to this kind of creature.</summary>
    public bool FilterMob(string avatarId) => _mobFilter.Count == 0 || _mobFilter.Contains(avatarId);
}
