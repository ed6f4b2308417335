using System.Numerics;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Where a layer was placed. A layer takes the position and the rotation of its node, never its scale.</summary>
public readonly record struct LayerPose(Vector3 Position, Quaternion LocalRotation)
{
    public Vector3 Local2World(Vector3 point) => Position + Vector3.Transform(point, LocalRotation);
}

/// <summary>A component that lays out its node's children, provided that its conditions hold.</summary>
public abstract class GenLayer(RawNode descrNode, GenNode node) : GenNodeComponent(node)
{
    public string RequirementId { get; } = descrNode.GetString("requirement_id");

    public bool ExceptedRequirementResult { get; } = descrNode.GetBool("excepted_requirement_result");

    public IReadOnlyList<ConstPropertyResult>? ConstProperties { get; } = ConstPropertyResult.ReadList(descrNode);

    protected abstract bool IsOwnChild(GenLayerChild child);

    protected abstract void InnerPopulate(LocationGenContext ctx, LayerPose pose);

    protected sealed override void InnerPlace(LocationGenContext ctx, Vector3 scale, Vector3 pos, Quaternion rot, string uniqueId)
    {
        var pose = new LayerPose(pos, rot);
        if (ctx.PlacingPath is { } path && (RequirementId != "" || ConstProperties?.Count > 0))
        {
            // The live population decides at each spawn, under the conditions of that moment.
            path.PushCondition(new RequirementsCheck(RequirementId, ExceptedRequirementResult, ConstProperties));
            InnerPopulate(ctx, pose);
            path.PopCondition();
        }
        else if (ctx.Conditions.Check(RequirementId, ExceptedRequirementResult, ConstProperties))
        {
            InnerPopulate(ctx, pose);
        }
    }

    protected override void InnerValidate(ILocationValidationContext ctx)
    {
        if (RequirementId != "" && !ctx.CheckRequirementsContains(RequirementId))
            ctx.LogError("bad RequirementId:" + RequirementId);

        foreach (var child in Node.Nodes)
        {
            var markers = child.Components.OfType<GenLayerChild>().ToList();
            if (markers.Count > 1)
                ctx.LogError(child.Name + " has more than one GenLayerChild components");
            if (!markers.TrueForAll(IsOwnChild))
                ctx.LogError(child.Name + " has incorrect type of GenLayerChild component");
        }
    }
}

/// <summary>A layer with the kind of marker that its children carry.</summary>
public abstract class GenLayer<TChild>(RawNode descrNode, GenNode node) : GenLayer(descrNode, node)
    where TChild : GenLayerChild
{
    protected IReadOnlyList<TChild> Children { get; } = node.GetLayerChildren<TChild>();

    protected sealed override bool IsOwnChild(GenLayerChild child) => child is TChild;
}
