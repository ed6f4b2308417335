/*
 * Holds references to the parents, templates and materials with which the builder works, filled in
 * by the scene and read-only to other classes.
 */
using Murvel.Client.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>What the scene offers to the builder.</summary>
public sealed class BuilderContainer : Component
{
    /// <summary>
    /// Parent of the draft's view, which is a separate copy even when a standing building is moved.
    /// </summary>
    [Authored] public SceneObject DraftsTransform { get; private set; }

    /// <summary>
    /// Parent of the views of buildings that are part of the location's model.
    /// </summary>
    [Authored] public SceneObject FurnitureTransform { get; private set; }

    /// <summary>
    /// Passed on with the number of pieces when dynamite is attached to a building.
    /// </summary>
    [Authored] public SceneObject DynamiteTemplate { get; private set; }

    /// <summary>A square of one metre.</summary>
    [Authored] public MeshRenderer GridCellTemplate { get; private set; }

    [Authored] public SceneObject GridCellParent { get; private set; }

    [Authored] public Material GridMaterialGood { get; private set; }

    [Authored] public Material GridMaterialBad { get; private set; }

    [Authored] public Material GridMaterialFreeZone { get; private set; }

    [Authored] public Material GridMaterialElectricityZone { get; private set; }

    /// <summary>Lies around the selected building, as around any target.</summary>
    [Authored] public TargetController BuildingSelectionTargetController { get; private set; }

    [Authored] public BuilderSelectorController BuildingSelector { get; private set; }
}
