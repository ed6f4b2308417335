/*
 * Adds to GenItem the settings of a placed building and its optional creation parameters. The
 * "type" in the parameters picks their class when the item is constructed, and InnerValidate
 * compares that class with the one that the context derives from the building's own description.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A building that belongs to the location.</summary>
[TypeKey<GenNodeComponent>("building")]
public sealed class BuildingGenItem(RawNode descrNode, GenNode node) : GenItem(descrNode, node)
{
    /// <summary>
    /// The node may be absent, and then Params stays null.
    /// </summary>
    public BuildingLocationDescription? Params { get; } =
        descrNode.GetNode("params", noFail: true) is { } parameters ? BuildingLocationDescription.Builder(parameters) : null;

    /// <summary>Ties a saved building to this item, which then gives it its place.</summary>
    public string GenReferenceTag { get; } = descrNode.GetString("gen_reference_tag");

    public bool AlignToGrid { get; } = descrNode.GetBool("align_to_grid");

    public bool IsBroken { get; } = descrNode.GetBool("is_broken");

    protected override void InnerValidate(ILocationValidationContext ctx)
    {
        base.InnerValidate(ctx);
        // Without parameters there is nothing to compare. Otherwise the comparison is of exact
        // classes: a ContainerBuildingDescription needs a ContainerBuildingLocationDescription.
        if (Params == null || !ctx.TryGetBuildingMappedLocationDescriptionType(this, out var required))
            return;

        if (required == null)
            ctx.LogError("unknown BuildingDescription");
        else if (Params.GetType() != required)
            ctx.LogError("incorrect BuildingInitParams! required: " + required.Name);
    }
}
