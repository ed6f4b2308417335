using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>The scenes that the code asks for by name.</summary>
public sealed class GameSceneDescription(References references)
{
    /// <summary>Where locations are played.</summary>
    public SceneDescription Battle { get; } = references.Scenes["battle"];

    /// <summary>The island as a whole, which only developers open.</summary>
    public SceneDescription GlobalMap { get; } = references.Scenes["global_map"];
}
