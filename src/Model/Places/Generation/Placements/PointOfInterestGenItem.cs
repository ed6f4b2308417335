using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A place that behaviours find by the name of its group.</summary>
[TypeKey<GenNodeComponent>("point_of_interest")]
public sealed class PointOfInterestGenItem(RawNode descrNode, GenNode node) : GenItem(descrNode, node)
{
    public string Group { get; } = descrNode.GetString("group");

    protected override void InnerValidate(ILocationValidationContext ctx)
    {
        base.InnerValidate(ctx);
        if (Group == "")
            ctx.LogError("Group is empty");
    }
}
