using Murvel.Client.Interface;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Home;

/// <summary>Swaps the materials of some renderers. The default ones stay shared, so that equal buildings are drawn together.</summary>
public sealed class BuildingMaterialsController(IReadOnlyList<Renderer> renderers)
{
    /// <summary>For each set, the materials of each renderer; made when they are first shown.</summary>
    private readonly IReadOnlyList<Material?>[]?[] _sets =
        [null, [.. renderers.Select(static renderer => renderer.Materials.ToArray())], null, null, null];

    public MaterialSet CurrentSet { get; private set; } = MaterialSet.Default;

    public void ChangeRendererMaterials(MaterialSet materialSet)
    {
        if (materialSet == CurrentSet)
            return;
        CurrentSet = materialSet;
        var materials = MaterialsOf(materialSet);
        for (var i = 0; i < renderers.Count; i++)
        {
            // Setting the list allocates, and a draft changes its colour all the time.
            if (materials[i] is [var only])
                renderers[i].Material = only;
            else
                renderers[i].Materials = materials[i];
        }
    }

    private static Material CreateMaterial(Material? original, MaterialSet set)
    {
        var color = set switch
        {
            MaterialSet.DraftAvailable => ShaderProperties.DraftAvailableColor,
            MaterialSet.DraftUnavailable => ShaderProperties.DraftUnavailableColor,
            _ => ShaderProperties.DraftDisabledColor,
        };
        return new Material(ShaderProperties.DraftShaderOpaque)
        {
            Name = set == MaterialSet.Disabled ? "DraftDisabled" : set.ToString(), Color = color, Map = original?.Map,
        };
    }

    private IReadOnlyList<Material?>[] MaterialsOf(MaterialSet set) =>
        set == MaterialSet.Undefined ? MaterialsOf(MaterialSet.Default) : _sets[(int)set] ??= CreateMaterialSet(set);

    private IReadOnlyList<Material?>[] CreateMaterialSet(MaterialSet set) =>
        [.. MaterialsOf(MaterialSet.Default).Select(slots => slots.Select(original => CreateMaterial(original, set)).ToArray())];
}
