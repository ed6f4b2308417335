/*
 * Reads the present amount of one resource; StaticResourceAmount derives from this class to offer
 * a public constructor for code.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>What the player has of a resource.</summary>
[TypeKey<IAmount>("resource")]
public class ResourceAmount : Amount
{
    public ResourceAmount(RawNode node)
        : base(node) =>
        Resource = node.GetId<ResourceDescription>("resource");

    protected ResourceAmount(string resource) => Resource = resource;

    public string Resource { get; }

    /// <summary>
    /// The entity plays no part: the resource is the player's, whatever the amount is generated
    /// for.
    /// </summary>
    public Resource GetResource(IEntity entity, World world) => world.Player.Resources[Resource];

    public override double Generate(IEntity entity, World world) => GetResource(entity, world).Amount;
}
