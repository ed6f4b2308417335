/*
 * Turns colliders into sources in two steps: Bake picks and keeps them, AddSources describes them
 * at each placement. A change of BakeChildren therefore needs a new Bake, while Walkable is read
 * afresh whenever the sources are gathered.
 */
using Murvel.Platform.Assets;
using Murvel.Platform.Navigation;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;

namespace Murvel.Client.Characters;

/// <summary>Makes the solid colliders of its object ground to walk on, or obstacles.</summary>
public sealed class NavMeshGridModifier : NavMeshGridPart
{
    private Collider[] _colliders = [];

    public bool Walkable { get; set; }

    /// <summary>Takes the colliders of the active descendants too.</summary>
    public bool BakeChildren { get; set; }

    /// <summary>
    /// Triggers are left out, since they don't hold anyone up or bar the way.
    /// </summary>
    public override void Bake() =>
        _colliders = Array.FindAll(BakeChildren ? [.. Owner.Down<Collider>()] : Owner.GetAll<Collider>(), static found => !found.IsTrigger);

    public override void AddSources(List<NavMeshSource> sources)
    {
        foreach (var collider in _colliders)
        {
            // A collider may have been destroyed since the bake, and the kept array would still
            // name it.
            if (collider.Alive())
                sources.Add(NavMeshSource.From(collider, AreaOf(Walkable)));
        }
    }

    public override void ValidateAsset(AssetValidationContext context) => context.Expect(
        BakeChildren ? Owner.Down<Collider>(inactive: true).Count > 0 : Owner.Get<Collider>() is not null,
        "NavMeshGridModifier: no colliders to bake, object can be optimized by removing navmesh modifier");
}
