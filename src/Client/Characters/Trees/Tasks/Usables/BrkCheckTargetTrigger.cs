/*
 * Checks a trigger of the current location, taking the id from triggerId or, if that is empty,
 * from the owner; with no id from either, the condition is false.
 */
using Murvel.Client.Places;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>One of the location's saved switches is on.</summary>
public sealed class BrkCheckTargetTrigger : BrkConditional
{
    public SharedBrkUseTargetVariable owner = new();
    public SharedString triggerId = new();

    protected override bool Holds() =>
        (triggerId.IsEmpty() ? (owner.Unwrap as ITargetTriggerUser)?.TriggerId : triggerId.Text()) is { } id
        && Context.Location.TargetTriggers.Check(id);
}
