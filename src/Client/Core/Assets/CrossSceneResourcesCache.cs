using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Core;

/// <summary>Makes characters and other things whose templates every scene needs, and knows which of them are still about.</summary>
public sealed class CrossSceneResourcesCache(Stage stage)
{
    private readonly Dictionary<SceneObject, string> _instances = [];

    /// <summary>At the template's own place below the parent. None when there is no such template.</summary>
    public SceneObject? CreateInstanceUsingCache(string address, SceneObject? parent) =>
        Remember(address, stage.Assets.Load<SceneObject>(address)?.Copy(parent));

    /// <summary>At a place in the world.</summary>
    public SceneObject? CreateInstanceUsingCache(string address, Vector3 position, Quaternion rotation, SceneObject? parent) =>
        Remember(address, stage.Assets.Load<SceneObject>(address)?.Copy(parent, position, rotation));

    /// <summary>Leaves alone what wasn't made here.</summary>
    public void DestroyInstanceUsingCache(SceneObject instance)
    {
        if (_instances.Remove(instance))
            instance.Destroy();
    }

    /// <summary>For an instance that goes with its scene anyway.</summary>
    public void FastForgetInstanceWithSceneUnloading(SceneObject instance) => _instances.Remove(instance);

    /// <summary>Tells of instances that outlived those who made them.</summary>
    public void ValidateAfterDispose()
    {
        foreach (var resource in _instances.Values.CountBy(static address => address))
            stage.Log.Warning($"Resource {resource.Key} has {resource.Value} instances still alive after dispose");
    }

    /// <summary>Destroys all that is left.</summary>
    public void FreeDomain()
    {
        foreach (var resource in _instances.Values.CountBy(static address => address))
            stage.Log.Warning($"Releasing resource {resource.Key} with {resource.Value} instances still alive");
        foreach (var instance in _instances.Keys)
            instance.Destroy();
        _instances.Clear();
    }

    private SceneObject? Remember(string address, SceneObject? instance)
    {
        if (instance is not null)
            _instances.Add(instance, address);
        return instance;
    }
}
