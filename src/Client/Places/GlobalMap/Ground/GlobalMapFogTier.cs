using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>The clouds over one part of the world map.</summary>
[Authored]
public sealed class GlobalMapFogTier
{
    /// <summary>Clouds that hide all.</summary>
    public SceneObject? FullPart { get; set; }

    /// <summary>Thin ones for the border to what is known.</summary>
    public SceneObject? TransparentPart { get; set; }

    /// <summary>Thick ones behind that border.</summary>
    public SceneObject? OpaquePart { get; set; }

    /// <summary>What is there once the clouds have gone.</summary>
    public SceneObject? ActiveOnHidePart { get; set; }

    /// <summary>Tiers that go when this one changes, by index.</summary>
    public int[] TiersToHide { get; set; } = [];

    /// <summary>Tiers that become the border, by index.</summary>
    public int[] BorderTiers { get; set; } = [];

    /// <summary>The level of the story from which the player has a right to see it.</summary>
    public int StoryLevel { get; set; }
}
