using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A child of a reference layer, which the layer doesn't place.</summary>
[TypeKey<GenNodeComponent>("ref_ch")]
public sealed class RefGenLayerChild(GenNode node) : GenLayerChild(node);

/// <summary>Places another node of the same location, found by its name, where the layer is.</summary>
[TypeKey<GenNodeComponent>("ref")]
public sealed class RefGenLayer(RawNode descrNode, GenNode node) : GenLayer<RefGenLayerChild>(descrNode, node)
{
    public string LayerName { get; } = descrNode.GetString("layer_name");

    protected override void InnerPopulate(LocationGenContext ctx, LayerPose pose) =>
        ctx.ItemsByNames[LayerName].Place(ctx, pose.Position, pose.LocalRotation);

    protected override void InnerValidate(ILocationValidationContext ctx)
    {
        base.InnerValidate(ctx);
        var targets = ctx.GetLocationRootBFSGenNode().Where(target => target.Name == LayerName).ToList();
        if (targets.Count != 1)
            ctx.LogError($"Locations has {targets.Count} layers with name '{LayerName}'");
        foreach (var target in targets.Where(target => target.GetComponent<GenLayerChild>() != null))
            ctx.LogError($"RefLayer target ('{target.Name}') has GenLayerChild");
        if (Node.Nodes.Count > 0)
            ctx.LogWarning("RefLayer has Items");
    }
}
