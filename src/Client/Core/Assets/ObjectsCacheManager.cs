using System.Numerics;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Pools;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Core;

/// <summary>
/// Lends effects, markers and other short-lived things out of the stage's pools, by template or by the template's path. What is
/// missing is logged once and gives nothing.
/// </summary>
public sealed class ObjectsCacheManager : ManagerBase
{
    /// <summary>Keeps the pools when a scene ends, for the next one.</summary>
    [Authored] private bool _sharePoolsAcrossScenes;

    /// <summary>At the template's own place below the parent.</summary>
    public T? TakeByPath<T>(string path, SceneObject? parent) where T : Component => TakeObjectByPath(path, parent)?.Get<T>();

    public T Take<T>(T template, SceneObject? parent) where T : Component => Stage.Pools.Take(template, parent);

    public SceneObject? TakeObjectByPath(string path, SceneObject? parent) =>
        Load(path) is { } template ? Stage.Pools.Take(template, parent) : null;

    /// <summary>At a place in the world.</summary>
    public SceneObject? TakeObjectByPath(string path, SceneObject? parent, Vector3 position, Quaternion rotation) =>
        Load(path) is { } template ? Stage.Pools.Take(template, parent, position, rotation) : null;

    public void Release(PoolItemController item)
    {
        item.Prepare();
        Stage.Pools.Return(item.Owner);
    }

    /// <param name="delay">Seconds of game time.</param>
    public void Release(SceneObject item, float delay) => Stage.Pools.Return(item, delay);

    /// <summary>Scenes call it when they end: everything that is still lent comes back.</summary>
    public void ReleaseHandles()
    {
        if (!_sharePoolsAcrossScenes)
        {
            Stage.Pools.DestroyAll();
            return;
        }
        var lent = Stage.Pools.Taken;
        if (lent.Count > 0)
            DevelopmentBuild.Warning($"pools have {lent.Count} spawned items which will be forced released");
        foreach (var taken in lent)
        {
            var item = taken.Get<PoolItemController>();
            if (item is null)
                DevelopmentBuild.Warning($"spawned item '{taken.Name}' hasn't PoolItemController component");
            if (item is { IsInited: true })
                item.Dispose();
            else
                Stage.Pools.Return(taken);
        }
    }

    private SceneObject? Load(string path) => Stage.Assets.Load<SceneObject>(AssetManager.GetAssetAddress(path));
}
