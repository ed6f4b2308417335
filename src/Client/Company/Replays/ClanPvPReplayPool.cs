using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Company;

/// <summary>Copies of one pattern, by the ids that a replay gives what they show.</summary>
public class ClanPvPReplayPool : ControllerBase
{
    private readonly Dictionary<short, ControllerBase> _instances = [];

    [Authored] private ControllerBase _prefab;
    [Authored] private SceneObject _root;

    /// <summary>More than any base has. A file that asks for more is no replay.</summary>
    [Authored] private int _mostInstances = 1000;

    public T GetOrCreate<T>(short id) where T : ControllerBase =>
        (T)(_instances.TryGetValue(id, out var instance) ? instance : Create(id, _prefab));

    public T? Find<T>(short id) where T : ControllerBase => _instances.GetValueOrDefault(id) as T;

    public IEnumerable<T> GetInstances<T>() where T : ControllerBase => _instances.Values.OfType<T>();

    public void Clear()
    {
        foreach (var instance in _instances.Values)
            instance.Owner.Destroy();
        _instances.Clear();
    }

    /// <summary>It takes the place of an earlier one with that id.</summary>
    protected ControllerBase Create(short id, ControllerBase? prefab)
    {
        if (_instances.Remove(id, out var replaced))
            replaced.Owner.Destroy();
        if (_instances.Count >= _mostInstances)
            throw new InvalidDataException("The replay holds too many things.");
        return _instances[id] = (prefab ?? _prefab).Copy(_root);
    }
}
