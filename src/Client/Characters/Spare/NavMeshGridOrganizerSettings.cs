using Murvel.Platform.Navigation;
using Murvel.Platform.Physics;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Characters;

/// <summary>
/// Tells which mesh colliders of a large piece of scenery are ground: those that are marked or named. They are handed over whole: the
/// platform cuts them by tile.
/// </summary>
public sealed class NavMeshGridOrganizerSettings : NavMeshGridPart
{
    private MeshCollider[] _colliders = [];

    public string[] GameObjectNamesForBake { get; set; } = [];

    /// <summary>A part that is switched on and off. What is off when the object joins the ground is left out of it.</summary>
    public string? IgnoreControlledComponentsAt { get; set; }

    public override void Bake()
    {
        _colliders =
        [
            .. Owner.Down<MeshCollider>().Where(collider =>
                collider.Owner.Get<NavMeshGridBakingMesh>() is not null || GameObjectNamesForBake.Contains(collider.Owner.Name)),
        ];
        foreach (var name in GameObjectNamesForBake.Where(name => name != Owner.Name && Owner.Find(name) is null))
            GameLog.Error("missing any go with name " + name);
    }

    /// <summary>Null if no part is controlled.</summary>
    public List<NavMeshGridComposite>? ShortQueryCompositesToBeIgnored()
    {
        if (string.IsNullOrEmpty(IgnoreControlledComponentsAt))
            return null;
        if (Owner.Find(IgnoreControlledComponentsAt) is { } part)
            return part.Down<NavMeshGridComposite>().FindAll(static composite => !IsAnyActive(composite));

        GameLog.Error("missing child go at path " + IgnoreControlledComponentsAt);
        return null;
    }

    public override void AddSources(List<NavMeshSource> sources)
    {
        foreach (var collider in _colliders)
            sources.Add(NavMeshSource.From(collider));
    }

    private static bool IsAnyActive(NavMeshGridComposite composite) =>
        composite.Owner.Down<NavMeshGridPart>().Exists(static part => part.Enabled);
}
