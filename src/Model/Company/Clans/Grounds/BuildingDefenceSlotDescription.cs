using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>A place at a clan building for a defender, whose type is "melee" or "range".</summary>
public sealed class BuildingDefenceSlotDescription(string id, RawNode node, References references) : TypedDescription(id, node)
{
    public string Name { get; } = node.GetTerm("name");

    /// <summary>What the slot adds to its defender.</summary>
    public IReadOnlyDictionary<string, float> Stats { get; } = node.GetNode("stats").ToStatValues();

    /// <summary>Of the weapons that its defender may have.</summary>
    public IReadOnlyList<string> WeaponTags { get; } = node.GetStringList("weapon_tags");

    /// <summary>How the defender acts against a player of another clan.</summary>
    public BehaviourDescription Behaviour { get; } = references.Behaviours[node.GetString("behaviour_id")];

    public string BehaviourRelationId { get; } = node.GetString("behaviour_relation_id");

    public bool IsMelee => Type == "melee";

    public bool IsRange => Type == "range";
}
