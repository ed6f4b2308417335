/*
 * Keeps copies of the crop's plant on the field's spots, matching the growing recipe and the
 * field's status. A status change replaces all plants, but only if that pair differs from the one
 * shown. The fence is separate: UpdateFence is called from outside when the fields around change.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>A field, with the plants of its crop as far as they have grown.</summary>
public sealed class FieldBuildingController : WorkbenchBuildingController
{
    private readonly List<SceneObject> _workObjects = [];

    /// <summary>A plant grows on each.</summary>
    [Authored] private SceneObject[] _workObjectsContainers = [];

    private (string? RecipeId, FieldWorkbenchStatus Status) _shown;

    [Authored] public FieldFenceController Fence { get; private set; }

    public void UpdateFence() => Fence.UpdateVisual(Location, Building);

    /// <summary>
    /// The base class's marker goes first; the stopped marker appears only without one, on a
    /// finished building whose crop waits to be collected.
    /// </summary>
    protected override string? GetMarkerKey() => base.GetMarkerKey()
        ?? (!Building.IsUnderConstruction() && Workbench.StopReason == WorkbenchStopReason.WaitingForCollect ? StoppedMarker : null);

    protected override void OnWorkbenchWorkingStatusChanged(BaseWorkbench workbench)
    {
        if (workbench is not FieldWorkbench field || (field.GrowingItem?.RecipeId, field.FieldWorkbenchStatus) == _shown)
            return;
        _shown = (field.GrowingItem?.RecipeId, field.FieldWorkbenchStatus);
        // The old plants go before the new ones are looked up, so a missing recipe, address or
        // asset leaves the field bare.
        _workObjects.ForEach(static plant => plant.Destroy());
        _workObjects.Clear();
        var references = World.References;
        if (references.Recipes.TryGetValue(_shown.RecipeId ?? "", out var recipe)
            && references.WorkbenchSystem.GetFieldPlantPrefab(recipe.ResultId, _shown.Status) is { Length: > 0 } address
            && Stage.Assets.Load<SceneObject>(address) is { } template)
            _workObjects.AddRange(_workObjectsContainers.Select(spot => template.Copy(spot)));
    }
}
