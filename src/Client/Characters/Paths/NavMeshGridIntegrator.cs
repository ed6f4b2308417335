using System.Diagnostics;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Platform.Navigation;
using Murvel.Platform.Objects;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Characters;

/// <summary>A location's walkable ground as its scene sees it: objects join through it, and it rebuilds the ground after changes.</summary>
public sealed class NavMeshGridIntegrator : IBattlePart
{
    // Milliseconds that objects may take to join, all together.
    private const int NoticeableBakeTime = 40;

    private readonly Stopwatch _navMeshBakeTime = new();
    private NavMeshGrid? _grid;
    private NavMeshUpdater? _updater;

    private NavMeshGrid Grid => _grid ?? throw new InvalidOperationException("The location has no walkable ground.");

    /// <summary>Makes a child with a box in which nobody may walk.</summary>
    public static NavMeshGridComposite CreateNavMeshGridVolumeObjectRuntime(
        string objectName, SceneObject parent, Vector3 center, Vector3 size)
    {
        var volume = new SceneObject(parent.Stage, objectName, parent);
        volume.Add<NavMeshGridModifierVolume>(box => (box.Center, box.Size) = (center, size));
        return volume.Add<NavMeshGridComposite>();
    }

    public void Init(SceneObject dataInstanceOwner, SpaceTransform spaceTransform)
    {
        var sample = TimeSample.Get("NavMeshGrid.BuildInitialNavMesh ", 0);
        _grid = new NavMeshGrid(dataInstanceOwner.Stage.Navigation, spaceTransform);
        _updater = new NavMeshUpdater(_grid, dataInstanceOwner.Stage.Time);
        sample.Finish();
    }

    /// <summary>Builds the ground from all that is placed; the location's builder waits for it.</summary>
    public NavMeshBuild UpdateNavMeshInitial() => Grid.UpdateNavMesh();

    /// <summary>The same before it returns.</summary>
    public void UpdateNavMeshNow() => Grid.UpdateNavMeshNow();

    /// <inheritdoc cref="NavMeshUpdater.UpdateNavMesh"/>
    public void UpdateNavMesh() => _updater?.UpdateNavMesh();

    /// <inheritdoc cref="NavMeshUpdater.UpdateSlowNavMesh"/>
    public void UpdateSlowNavMesh() => _updater?.UpdateSlowNavMesh();

    public void Update() => _updater?.Update();

    public void LogPerfTime()
    {
        if (_navMeshBakeTime.ElapsedMilliseconds > NoticeableBakeTime)
            GameLog.Info($"PERF: navmesh bake time {_navMeshBakeTime.ElapsedMilliseconds}");
    }

    void IPart<BattleController>.Init(BattleController battle) => Init(battle.Owner, battle.LocationGrid.SpaceTransform);

    void IPart<BattleController>.OnPopulated() => LogPerfTime();

    void IPart<BattleController>.OnFrame() => Update();

    /// <summary>Gathers the composites of an active object, which are not placed yet. Null if it has none.</summary>
    public NavMeshGridIntegrationObject? IntegrateNavMeshGridComponents(SceneObject container)
    {
        _navMeshBakeTime.Start();
        var composites = BakeNavMeshGridComposites(container);
        foreach (var composite in composites)
            composite.Init(Grid);
        _navMeshBakeTime.Stop();
        return composites.Count == 0 ? null : new NavMeshGridIntegrationObject(composites);
    }

    /// <summary>It is placed when the object is placed next.</summary>
    public void AddNavMeshGridCompositeToExistingObject(NavMeshGridIntegrationObject integrationObject, NavMeshGridComposite navMeshObject)
    {
        navMeshObject.Bake();
        navMeshObject.Init(Grid);
        integrationObject.AddNavMeshGridComposite(navMeshObject);
    }

    public void Dispose()
    {
        _grid?.Dispose();
        (_grid, _updater) = (null, null);
    }

    private static List<NavMeshGridComposite> BakeNavMeshGridComposites(SceneObject source)
    {
        var composites = source.Down<NavMeshGridComposite>();
        foreach (var settings in source.Down<NavMeshGridOrganizerSettings>())
        {
            if (settings.ShortQueryCompositesToBeIgnored() is not { } ignored)
                continue;
            var removed = composites.RemoveAll(ignored.Contains);
            GameLog.Info($"{nameof(NavMeshGridOrganizerSettings)}: ignored composites {removed}/{ignored.Count}");
        }

        composites.ForEach(static composite => composite.Bake());
        return composites;
    }
}
