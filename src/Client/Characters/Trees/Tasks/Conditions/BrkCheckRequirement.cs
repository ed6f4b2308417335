/*
 * Finds the requirement by its id and checks it against the player and the world. For an unknown
 * id, the result of Reject is the answer.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The player meets a requirement of the design data.</summary>
public sealed class BrkCheckRequirement : BrkConditional
{
    public SharedString requirementId = new();

    protected override bool Holds() =>
        Context.References.Requirements.Find(requirementId)?.Requirement.Check(Context.Player, Context.World)
        ?? this.Reject($"BehaviorDesigner: BrkCheckRequirement invalid requirement_id '{requirementId.Value}' is not exists.");
}
