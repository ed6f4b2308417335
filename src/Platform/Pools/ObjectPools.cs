using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Pools;

/// <summary>
/// Lends copies of templates and takes them back for the next use. Taken ones wake like new copies, except that they are
/// created only once. They outlive their scene only while they lie in the pool.
/// </summary>
public sealed class ObjectPools
{
    private readonly Stage _stage;
    private readonly Dictionary<SceneObject, Stack<SceneObject>> _free = [];
    private readonly Dictionary<SceneObject, Loan> _taken = [];
    private readonly List<SceneObject> _due = [];
    private SceneObject? _store;

    internal ObjectPools(Stage stage) => _stage = stage;

    /// <summary>Everything taken and not yet returned, of all templates.</summary>
    public IReadOnlyList<SceneObject> Taken => [.. _taken.Keys.Where(static instance => instance.Alive())];

    /// <summary>At the template's own place below the parent.</summary>
    public SceneObject Take(SceneObject template, SceneObject? parent = null)
    {
        if (Reuse(template) is not { } instance)
            return Lend(template, template.Copy(parent));
        instance.SetParent(parent, keepWorld: false);
        instance.Transform.CopyFrom(template.Transform);
        instance.SetActive(template.ActiveSelf);
        return instance;
    }

    /// <summary>At a place in the world.</summary>
    public SceneObject Take(SceneObject template, SceneObject? parent, Vector3 position, Quaternion rotation)
    {
        if (Reuse(template) is not { } instance)
            return Lend(template, template.Copy(parent, position, rotation));
        instance.SetParent(parent, keepWorld: false);
        instance.Transform.CopyFrom(template.Transform);
        instance.Transform.Position = position;
        instance.Transform.Rotation = rotation;
        instance.SetActive(template.ActiveSelf);
        return instance;
    }

    /// <summary>Returns an instance at once. What wasn't taken here, or was returned already, is left alone.</summary>
    public void Return(SceneObject instance)
    {
        if (!_taken.Remove(instance, out var loan) || !instance.Alive())
            return;
        instance.SetActive(false);
        instance.SetParent(Store(), keepWorld: false);
        _free[loan.Template].Push(instance);
    }

    /// <summary>Returns an instance after so many seconds of game time, unless someone else does it earlier.</summary>
    public void Return(SceneObject instance, float seconds)
    {
        if (!_taken.TryGetValue(instance, out var loan))
            return;
        _taken[instance] = loan with { Due = _stage.Time.Now + seconds };
        _due.Add(instance);
    }

    /// <summary>Destroys all pools with all their instances, the taken ones too.</summary>
    public void DestroyAll()
    {
        var all = _taken.Keys.Concat(_free.Values.SelectMany(static free => free)).ToArray();
        _taken.Clear();
        _free.Clear();
        _due.Clear();
        foreach (var instance in all)
            instance.DestroyNow();
    }

    /// <summary>Drops what went with a scene.</summary>
    internal void ForgetDestroyed()
    {
        foreach (var instance in _taken.Keys.Where(static instance => !instance.Alive()).ToArray())
            _taken.Remove(instance);
    }

    internal void Step()
    {
        for (var i = _due.Count - 1; i >= 0; i--)
        {
            var instance = _due[i];
            var due = _taken.GetValueOrDefault(instance).Due;
            if (_stage.Time.Now < due)
                continue;
            _due.RemoveAt(i);
            if (due is not null)
                Return(instance);
        }
    }

    private SceneObject Lend(SceneObject template, SceneObject instance)
    {
        if (!_free.ContainsKey(template))
            _free.Add(template, []);
        _taken.Add(instance, new Loan(template, Due: null));
        return instance;
    }

    private SceneObject? Reuse(SceneObject template)
    {
        if (!_free.TryGetValue(template, out var free))
            return null;
        while (free.TryPop(out var instance))
        {
            if (instance.Alive())
                return Lend(template, instance);
        }
        return null;
    }

    /// <summary>The switched-off object below which free instances lie.</summary>
    private SceneObject Store()
    {
        if (!_store.Alive())
        {
            _store = new SceneObject(_stage, "Pool");
            _store.SetActive(false);
            _stage.Scenes.Keep(_store);
        }
        return _store;
    }

    /// <param name="Due">The game time at which it goes back by itself.</param>
    private readonly record struct Loan(SceneObject Template, double? Due);
}
