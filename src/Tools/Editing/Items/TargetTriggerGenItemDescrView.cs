/*
 * Extends an item with the id of a trigger, the requirement and reward of its activation, a phrase
 * for failure and one for success, and a delay. The setters check nothing, so texts may stay empty
 * and the delay takes any int.
 */
using Murvel.Shared.Factories;

namespace Murvel.Tools.Editing;

/// <summary>An object that the player uses to set a trigger.</summary>
[TypeKey<GenNodeComponentDescrView>("target_trigger")]
public sealed class TargetTriggerGenItemDescrView : GenItemDescrView
{
    [DescrKey("trigger_id", Always = true)]
    public string TriggerId { get; set; } = "";

    [DescrKey("activation_requirement_id", Always = true)]
    public string ActivationRequirementId { get; set; } = "";

    [DescrKey("activation_failed_phrase", Always = true)]
    public string ActivationFailedPhrase { get; set; } = "";

    [DescrKey("activation_success_phrase", Always = true)]
    public string ActivationSuccessPhrase { get; set; } = "";

    [DescrKey("activation_reward_id", Always = true)]
    public string ActivationRewardId { get; set; } = "";

    [DescrKey("interact_delay", Always = true)]
    public int InteractDelay { get; set; }
}
