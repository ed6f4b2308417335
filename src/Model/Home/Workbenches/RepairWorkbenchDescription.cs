using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>A workbench that restores worn items.</summary>
[TypeKey<WorkbenchDescription>("repair")]
public sealed class RepairWorkbenchDescription(string id, RawNode node, References references)
    : WorkbenchDescription(id, node, references)
{
    /// <summary>The fraction of its durability that an item loses for good in each repair.</summary>
    public float DurabilityDegradationPercent { get; } = node.GetFloat("durability_loss_percent");

    public RepairTimeDescription RepairTimeDescription { get; } = references.RepairTimeDescriptions[node.GetString("repair_time_tier_id")];

    public override int GetRecipeTime(string? recipeId, World world) =>
        RepairTimeDescription.GetRecipeTime(this, recipeId, world.References);
}
