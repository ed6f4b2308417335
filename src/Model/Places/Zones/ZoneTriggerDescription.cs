using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>An area that acts on the characters in it. The type also chooses the scene's handler. Times are in seconds.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
[TypeKey<ZoneTriggerDescription>("quest_target", "visibility")]
public class ZoneTriggerDescription(string id, RawNode node, References references) : TypedDescription(id, node)
{
    public float Radius { get; } = node.GetFloat("radius");

    /// <summary>Decides whom the zone takes for a friend.</summary>
    public BehaviourRelationsDescription.Relation? BehaviourRelation { get; } =
        references.BehaviourRelations.Relations.GetByKeyIfContains(node, "behaviour_relation_id");
}
