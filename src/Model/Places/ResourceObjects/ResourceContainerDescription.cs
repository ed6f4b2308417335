using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Lets a location place the resource object that suits the player's level.</summary>
public sealed class ResourceContainerDescription(string id, List<RawNode> nodes) : Description(id)
{
    public List<ResourceContainerVariantDescription> Variants { get; } =
        nodes.ConvertAll(node => new ResourceContainerVariantDescription(node));

    public ResourceContainerVariantDescription? EvaluateSingleVariant(ResourceContainerEnvironment environment) =>
        Variants.Find(variant => variant.MatchEnvironment(environment));
}

/// <summary>What the variants of a resource container are matched against: the player's level.</summary>
public readonly record struct ResourceContainerEnvironment(int Level);
