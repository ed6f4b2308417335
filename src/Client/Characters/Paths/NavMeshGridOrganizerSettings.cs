using Murvel.Platform.Navigation;
using Murvel.Platform.Physics;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Characters;

/// <summary>
/// Names the objects of a large piece of scenery whose mesh colliders are ground. They are handed over whole: the platform cuts them
/// by tile.
/// </summary>
// Unused: the usual settings fit all locations.
public sealed class NavMeshGridOrganizerSettings : NavMeshGridPart
{
    private MeshCollider[] _colliders = [];

    public string[] GameObjectNamesForBake { get; set; } = [];

    public override void Bake()
    {
        _colliders = [.. Owner.Down<MeshCollider>().Where(collider => GameObjectNamesForBake.Contains(collider.Owner.Name))];
        foreach (var name in GameObjectNamesForBake.Where(name => name != Owner.Name && Owner.Find(name) is null))
            GameLog.Error("missing any go with name " + name);
    }

    public override void AddSources(List<NavMeshSource> sources)
    {
        foreach (var collider in _colliders)
            sources.Add(NavMeshSource.From(collider));
    }
}
