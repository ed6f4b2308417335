/*
 * Adds a flag about friends to the base zone, and reads it itself because it does not derive from
 * the trail zone.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Its owner hits each character that enters, once.</summary>
[TypeKey<ZoneTriggerDescription>("hit")]
public sealed class HitZoneTriggerDescription(string id, RawNode node, References references)
    : ZoneTriggerDescription(id, node, references)
{
    public bool AffectFriends { get; } = node.GetBool("affect_friends");
}
