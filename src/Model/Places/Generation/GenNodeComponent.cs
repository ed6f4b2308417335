/*
 * Gives a node its behaviour in two passes, placement and validation, whose steps subclasses
 * supply by overriding InnerPlace and InnerValidate; both do nothing by default. Place and
 * Validate wrap those steps in a push and a pop, so that nested components run with their
 * ancestors still listed in the context.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>What a node does when it is placed.</summary>
// Unused: our layers place all their children.
[TypeFamily(typeof(RawNode), typeof(GenNode), typeof(GenNodesDatabase))]
public abstract class GenNodeComponent(GenNode node)
{
    public GenNode Node { get; } = node;

    /// <summary>
    /// The "type" string picks the class by its TypeKey: "along_line" builds AlongLineGenLayer.
    /// </summary>
    public static GenNodeComponent Builder(RawNode descrNode, GenNode parentNode, GenNodesDatabase genNodesDatabase) =>
        ModelFactoryManager.Build<GenNodeComponent>(descrNode.GetString("type"), descrNode, parentNode, genNodesDatabase);

    public void Place(LocationGenContext ctx, Vector3 scale, Vector3 pos, Quaternion rot, string uniqueId)
    {
        ctx.Path.Add(this);
        InnerPlace(ctx, scale, pos, rot, uniqueId);
        ctx.Path.RemoveAt(ctx.Path.Count - 1);
    }

    public void Validate(ILocationValidationContext ctx)
    {
        ctx.TracePush(this);
        InnerValidate(ctx);
        ctx.TracePop();
    }

    protected virtual void InnerPlace(LocationGenContext ctx, Vector3 scale, Vector3 pos, Quaternion rot, string uniqueId)
    {
    }

    protected virtual void InnerValidate(ILocationValidationContext ctx)
    {
    }
}
