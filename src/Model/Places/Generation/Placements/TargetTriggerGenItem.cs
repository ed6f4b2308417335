/*
 * Adds to GenItem what is needed when a player uses the object: the trigger, the requirement, the
 * phrases, the reward and the delay. All are read at construction, and GenItem's validation admits
 * this class for Decor and TerrainMod only.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>An object that the player uses to set a trigger, such as a lever.</summary>
[TypeKey<GenNodeComponent>("target_trigger")]
public sealed class TargetTriggerGenItem(RawNode descrNode, GenNode node) : GenItem(descrNode, node)
{
    public string TriggerId { get; } = descrNode.GetString("trigger_id");

    public string ActivationRequirementId { get; } = descrNode.GetString("activation_requirement_id");

    public string ActivationFailedPhrase { get; } = descrNode.GetString("activation_failed_phrase");

    public string ActivationSuccessPhrase { get; } = descrNode.GetString("activation_success_phrase");

    public string ActivationRewardId { get; } = descrNode.GetString("activation_reward_id");

    public int InteractDelay { get; } = descrNode.GetInt("interact_delay");
}
