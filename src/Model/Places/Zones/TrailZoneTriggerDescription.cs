using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A zone that a character can leave behind it as a trail.</summary>
public abstract class TrailZoneTriggerDescription(string id, RawNode node, References references)
    : ZoneTriggerDescription(id, node, references)
{
    public float SegmentLifeTime { get; } = node.GetFloat("segment_life_time");

    public bool AffectFriends { get; } = node.GetBool("affect_friends");

    protected static int DamageAt(int level, float atStart, float perLevel) => Math.Max(0, (int)(atStart + perLevel * level));
}
