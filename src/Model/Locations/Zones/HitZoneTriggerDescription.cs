namespace Murvel.Model.Locations.Zones;

/// <summary>Its owner hits each character that enters, once.</summary>
[TypeKey<ZoneTriggerDescription>("hit")]
public sealed class HitZoneTriggerDescription(string id, RawNode node, References references)
    : ZoneTriggerDescription(id, node, references)
{
    public bool AffectFriends { get; } = node.GetBool("affect_friends");
}
