using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>An object that answers to a trigger, such as a gate to its lever.</summary>
[TypeKey<GenNodeComponent>("target_receiver")]
public sealed class TargetReceiverGenItem(RawNode descrNode, GenNode node) : GenItem(descrNode, node)
{
    public string TriggerId { get; } = descrNode.GetString("trigger_id");

    public string CheckFailedPhrase { get; } = descrNode.GetString("check_failed_phrase");
}
