/*
 * Gives the egg mesh the material for the first recipe in the workbench and runs the incubation
 * effect while there is one. The way leads from the recipe to its result, to the pet egg, to the
 * egg's tag and to the first entry in the authored list with that tag.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>The look of the eggs that have a tag.</summary>
[Authored]
public sealed class EggMaterialInfo
{
    public string Tag { get; set; } = "";

    public Material? Material { get; set; }
}

/// <summary>Shows the egg that is being hatched.</summary>
public sealed class IncubatorBuildingController : WorkbenchProductionBuildingController
{
    [Authored] private Renderer _eggMesh;
    [Authored] private ParticleRenderer _incubationEffect;
    [Authored] private List<EggMaterialInfo> _eggMaterialMap = [];

    public override string ControllerTag => "incubator";

    protected override void OnWorkbenchWorkingStatusChanged(BaseWorkbench workbench)
    {
        base.OnWorkbenchWorkingStatusChanged(workbench);
        var references = World.References;
        if (workbench.GetFirstItemRecipeId() is not { Length: > 0 } recipeId)
        {
            // Only the effect stops; the mesh keeps its last material.
            _incubationEffect.Stop();
        }
        else if (references.PetEggs.TryGetValue(references.Recipes[recipeId].ResultId, out var egg)
            && _eggMaterialMap.Find(look => look.Tag == egg.EggMaterialInfoTag) is { } found)
        {
            _eggMesh.Material = found.Material;
            // Status changes can come in the middle of hatching, and the effect should not be
            // started anew by each.
            if (!_incubationEffect.IsEmitting)
                _incubationEffect.Play();
        }
    }
}
