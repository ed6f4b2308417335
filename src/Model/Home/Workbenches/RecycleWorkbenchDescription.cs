/*
 * Describes the recycling workbench, whose job times come from a repair time description that the
 * configuration names by id.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>A workbench that breaks worn items down.</summary>
[TypeKey<WorkbenchDescription>("recycle")]
public sealed class RecycleWorkbenchDescription(string id, RawNode node, References references)
    : WorkbenchDescription(id, node, references)
{
    /// <summary>
    /// Looked up during construction, so the references must have their repair times by then.
    /// </summary>
    public RepairTimeDescription RecycleTimeDescription { get; } = references.RepairTimeDescriptions[node.GetString("repair_time_tier_id")];

    public override int GetRecipeTime(string? recipeId, World world) =>
        RecycleTimeDescription.GetRecipeTime(this, recipeId, world.References);
}
