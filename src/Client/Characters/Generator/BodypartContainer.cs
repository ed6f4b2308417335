using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>The root of a body part's template: skinned meshes that become part of a character's one body mesh.</summary>
public sealed class BodypartContainer : Component
{
    public Mesh[] Meshes { get; set; } = [];

    /// <summary>What hangs loosely from it.</summary>
    public ClothInstanceContainer? ClothContainer { get; set; }
}
