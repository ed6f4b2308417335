using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>"Some creature of a kind": variants of which one is picked where a creature is spawned.</summary>
public sealed class AvatarContainerDescription : Description
{
    public AvatarContainerDescription(string id, List<RawNode> nodes, References references)
        : base(id)
    {
        SelfVariants = nodes.ConvertAll(node => new AvatarContainerVariantDescription(node, references));
        AnySelfWeight = SelfVariants.Exists(variant => variant.AnyWeight);
    }

    public List<AvatarContainerVariantDescription> SelfVariants { get; }

    /// <summary>Without weights the first variant that fits is picked.</summary>
    public bool AnySelfWeight { get; }

    /// <summary>The saved stream of weighted picks.</summary>
    public RandomDescription? Random { get; private set; }

    /// <summary>The variants with a creature type, those of nested containers included.</summary>
    public List<AvatarContainerVariantDescription> ExpandedVariantAvatars { get; } = [];

    public List<string> PreloadRequirements { get; } = [];

    /// <summary>After that of every variant of every container.</summary>
    public void CacheDependencies(References references)
    {
        if (AnySelfWeight)
            Random = SelfVariants[0].Random;
        Expand(this, []);
        PreloadRequirements.AddRange(ExpandedVariantAvatars.Select(variant => variant.RequirementId).Where(id => id != "").Distinct());
    }

    /// <summary>The levels on both sides of every change in what can spawn, rising.</summary>
    public List<int> CalculateLevelBarriers()
    {
        var levels = new SortedSet<int>();
        foreach (var variant in ExpandedVariantAvatars)
        {
            if (variant.LevelMin > 0)
                levels.UnionWith([variant.LevelMin - 1, variant.LevelMin]);
            if (variant.LevelMax > 0)
                levels.UnionWith([variant.LevelMax, variant.LevelMax + 1]);
        }

        return [.. levels.Where(level => level > 0)];
    }

    /// <summary>The values that variants ask of each constant property.</summary>
    public Dictionary<string, List<string>> CalculateConstPropertyVariants() => ExpandedVariantAvatars
        .SelectMany(variant => variant.ConstProperties)
        .GroupBy(property => property.Key, property => property.Value)
        .ToDictionary(values => values.Key, values => values.Distinct().ToList());

    private void Expand(AvatarContainerDescription container, HashSet<AvatarContainerDescription> path)
    {
        if (!path.Add(container))
            throw new ApplicationException($"References: avatar container:'{container.Id}' contains itself");

        foreach (var variant in container.SelfVariants)
        {
            if (variant.Avatar is not null)
                ExpandedVariantAvatars.Add(variant);
            if (variant.AvatarContainer is { } nested)
                Expand(nested, path);
        }

        path.Remove(container);
    }
}
