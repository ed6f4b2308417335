using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>An area that acts on the characters in it. The type also chooses the scene's handler. Times are in seconds.</summary>
// Unused: grass, mud, thorns, embers, ice and traps are enough to watch one's step for; the others wait for a place that is about them.
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
[TypeKey<ZoneTriggerDescription>("quest_target", "visibility")]
public class ZoneTriggerDescription(string id, RawNode node, References references) : TypedDescription(id, node)
{
    public float Radius { get; } = node.GetFloat("radius");

    /// <summary>Decides whom the zone takes for a friend.</summary>
    public BehaviourRelationsDescription.Relation? BehaviourRelation { get; } =
        references.BehaviourRelations.Relations.GetByKeyIfContains(node, "behaviour_relation_id");
}
