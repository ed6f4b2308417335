using Murvel.Platform.Assets;
using Murvel.Platform.Navigation;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>What an object adds to the walkable ground or takes from it. A <see cref="NavMeshGridComposite"/> gathers them.</summary>
public abstract class NavMeshGridPart : Component, IValidatedAsset
{
    /// <summary>Finds the shapes that it stands for.</summary>
    public virtual void Bake()
    {
    }

    /// <summary>Adds its shapes as they are placed now.</summary>
    public abstract void AddSources(List<NavMeshSource> sources);

    public virtual void ValidateAsset(AssetValidationContext context)
    {
    }

    protected static int AreaOf(bool walkable) => walkable ? NavMeshAreas.Walkable : NavMeshAreas.NotWalkable;
}
