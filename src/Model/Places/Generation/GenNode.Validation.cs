/*
 * Walks a node tree depth first and reports mistakes in the design data to the context, which also
 * answers what ids exist. Validate checks the node itself, then its components, then its children,
 * and carries on after an error so that one pass can report several.
 */
using Murvel.Shared.Extensions;

namespace Murvel.Model.Places;

/// <summary>The checks of a tree for its authors.</summary>
public partial class GenNode
{
    public void Validate(ILocationValidationContext ctx)
    {
        // Pairs with the TracePop at the end; an early return in between would leave this node on
        // the trace of its siblings.
        ctx.TracePush(this);
        if (WriteInObjectGrid)
            ValidateFootprint(ctx);
        if (PlacerManagerId != "" && !ctx.CheckPlacerManagerIdContains(PlacerManagerId))
            ctx.LogError("bad PlacerManagerId:" + PlacerManagerId);
        if (LandmarkId != "" && !ctx.CheckLandmarkIdContains(LandmarkId))
            ctx.LogError("bad LandmarkId:" + LandmarkId);
        // GetComponent returns the first match, so a second marker would go unnoticed by the
        // parent's layer.
        if (_components.OfType<GenLayerChild>().Count() > 1)
            ctx.LogError("LayerChild components > 1");
        if (_components.OfType<GenItem>().Count() > 1)
            ctx.LogError("InitParams components > 1");
        if (_components.OfType<GenLayer>().Count() > 1)
            ctx.LogError("Layers components > 1");

        foreach (var component in _components)
            component.Validate(ctx);
        foreach (var node in Nodes)
            node.Validate(ctx);
        ctx.TracePop();
    }

    private void ValidateFootprint(ILocationValidationContext ctx)
    {
        var cell = ctx.ObjectsGridCellSize;
        // A sphere is judged by x alone, its diameter. The near-zero test comes first, so at most
        // one warning is given.
        if (IsSphere ? Size.X < 0.1f : Size.AllSqrtLess(0.1f))
            ctx.LogWarning("Size ~ 0 but WriteInObjectGrid is enabled");
        else if (IsSphere && Size.X < cell)
            ctx.LogWarning($"Size.x < {cell}");
        else if (!IsSphere && Size.AllSqrtLess(cell * cell))
            ctx.LogWarning($"Size < {cell}");
    }
}
