using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>The template of a site to which materials are brought.</summary>
public sealed class CollectionBuildingContainer : BuildingContainer
{
    /// <summary>Each appears when all of one item has been brought.</summary>
    [Authored] public SceneObject[] CollectionObjects { get; private set; } = [];

    /// <summary>Shown once the collection is completed.</summary>
    [Authored] public SceneObject? NonInteractiveMesh { get; private set; }

    /// <summary>Shown until then.</summary>
    [Authored] public SceneObject? ObjectForHiding { get; private set; }
}
