using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>A location object that does nothing but run a behaviour.</summary>
public sealed class BehaviourObjectDescription(string id, RawNode node, References references) : Description(id)
{
    public BehaviourDescription? Behaviour { get; } = references.Behaviours.GetOptional(node, "behaviour_id");

    public SessionState? Config { get; } = SessionState.ReadConfig(id, node);

    /// <summary>It also runs outside the location's activation grid.</summary>
    public bool ExecuteWithoutGrid { get; } = node.GetBool("execute_without_grid");

    public bool UsePlayerDetectionTrigger { get; } = node.GetBool("use_player_detection_trigger");

    public float PlayerDetectionTriggerRadius { get; } = node.GetFloat("player_detection_trigger_radius");
}
