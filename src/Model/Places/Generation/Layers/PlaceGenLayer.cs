using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A child of a place layer; its position is its node's.</summary>
[TypeKey<GenNodeComponent>("place_ch")]
public sealed class PlaceGenLayerChild(RawNode descrNode, GenNode node) : GenLayerChild(node)
{
    /// <summary>Euler angles in degrees, relative to the layer.</summary>
    public Vector3 Rotation { get; } = descrNode.GetVector3("rotation");

    public Vector3 Scale { get; } = descrNode.GetVector3("scale", 1, 1, 1);

    /// <summary>A fixed id; when empty, the placement takes the next number.</summary>
    public string GenerationId { get; } = descrNode.GetString("generation_id");
}

/// <summary>Puts each child where it says.</summary>
[TypeKey<GenNodeComponent>("place")]
public sealed class PlaceGenLayer(RawNode descrNode, GenNode node) : GenLayer<PlaceGenLayerChild>(descrNode, node)
{
    /// <summary>Leaves out a child whose place is occupied.</summary>
    public bool CheckFreeSpace { get; } = descrNode.GetBool("check_free_space");

    protected override void InnerPopulate(LocationGenContext ctx, LayerPose pose)
    {
        var deferredCheck = CheckFreeSpace ? ctx.PlacingPath : null;
        foreach (var child in Children)
        {
            var pos = pose.Local2World(child.Node.Position);
            var rot = pose.LocalRotation * Euler.ToRotation(child.Rotation);
            if (CheckFreeSpace && deferredCheck == null && !child.Node.CanPlace(ctx, child.Scale, pos, rot, ObjectSimpleGrid.Occupied))
                continue;

            deferredCheck?.PushCondition(new NodeCanPlaceCheck(child.Scale, pos, rot, ObjectSimpleGrid.Occupied));
            child.Node.Place(ctx, child.Scale, pos, rot, child.GenerationId != "" ? child.GenerationId : ctx.NextUniqueId());
            deferredCheck?.PopCondition();
        }
    }

    protected override void InnerValidate(ILocationValidationContext ctx)
    {
        base.InnerValidate(ctx);
        foreach (var child in Children)
        {
            if (child.GenerationId != "" && !ctx.ItemGenerationIdSet.Add(child.GenerationId))
                ctx.LogError($"item:{child.Node.Name} has not unique GenerationId:{child.GenerationId}");
        }
    }
}
