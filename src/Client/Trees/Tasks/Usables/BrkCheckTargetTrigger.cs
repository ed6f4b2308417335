using Murvel.Client.Trees.Variables;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks.Usables;

/// <summary>One of the location's saved switches is on.</summary>
public sealed class BrkCheckTargetTrigger : BrkConditional
{
    public SharedBrkUseTargetVariable owner = new();
    public SharedString triggerId = new();

    // Awaits TargetTriggerController: without an id, take that of the owner, which may also be a TargetReceiverController.

    protected override bool Holds() => !triggerId.IsEmpty() && Context.Location.TargetTriggers.Check(triggerId.Text());
}
