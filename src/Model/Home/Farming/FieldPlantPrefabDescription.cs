/*
 * Reads the model addresses of one crop from its config node, and picks the one that fits a
 * field's status.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>The models that show one crop as it grows.</summary>
public sealed class FieldPlantPrefabDescription(RawNode node)
{
    public string RecipeResultId { get; } = node.GetId<InventoryStackDescription>("recipe_result_id");

    public string SeedlingPrefab { get; } = node.GetAddress("seedling_prefab");

    public string GrowingPrefab { get; } = node.GetAddress("growing_prefab");

    public string CompletedPrefab { get; } = node.GetAddress("completed_prefab");

    /// <summary>
    /// An empty field has nothing to show and gives null, which callers must handle. A status
    /// without an arm throws instead of showing a wrong model.
    /// </summary>
    public string? GetPrefab(FieldWorkbenchStatus status) => status switch
    {
        FieldWorkbenchStatus.Empty => null,
        FieldWorkbenchStatus.JustSown => SeedlingPrefab,
        FieldWorkbenchStatus.Growing => GrowingPrefab,
        FieldWorkbenchStatus.Ready => CompletedPrefab,
        _ => throw new ArgumentOutOfRangeException(nameof(status)),
    };
}
