using Murvel.Model.Core;
using Murvel.Shared.Selection;
using MarsagliaXorshift128 = Murvel.Shared.Randomness.MarsagliaXorshift128;

namespace Murvel.Model.Pets;

/// <summary>Picks variants from spawn containers, with the world's saved streams or with one that it is given.</summary>
public sealed class AvatarContainerRandomizer
{
    private readonly Func<AvatarContainerDescription, Random> _getRandom;

    public AvatarContainerRandomizer(World world) => _getRandom = container => world.Randoms.Randoms[container.Random!.Id];

    public AvatarContainerRandomizer(MarsagliaXorshift128 random) => _getRandom = _ => random;

    /// <summary>The result of the last query; the next one reuses the list.</summary>
    public List<AvatarContainerVariantDescription> QueryVariants { get; } = [];

    /// <param name="parents">Receives the variants that led into nested containers, the outermost first.</param>
    public AvatarContainerVariantDescription? QuerySingleVariant(
        AvatarContainerDescription container, AvatarContainerEnvironment environment, ref List<AvatarContainerVariantDescription>? parents)
    {
        while (true)
        {
            QueryFilteredVariants(container, environment, recursive: false);
            if (QueryVariants.Count == 0)
                return null;

            var variant = container.AnySelfWeight ? _getRandom(container).Choice(QueryVariants, match => match.Weight) : QueryVariants[0];
            if (variant.AvatarContainer is null)
                return variant;

            (parents ??= []).Add(variant);
            container = variant.AvatarContainer;
        }
    }

    public void QueryFilteredVariants(AvatarContainerDescription container, AvatarContainerEnvironment environment, bool recursive)
    {
        QueryVariants.Clear();
        foreach (var variant in recursive ? container.ExpandedVariantAvatars : container.SelfVariants)
        {
            if (variant.MatchEnvironment(environment))
                QueryVariants.Add(variant);
        }
    }
}
