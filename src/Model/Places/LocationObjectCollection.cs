using System.Diagnostics.CodeAnalysis;
using Murvel.Shared.Data;

namespace Murvel.Model.Places;

/// <summary>The objects of one kind in a location, in the order of their arrival, kept in step with their saved entries.</summary>
public abstract class LocationObjectCollection<T>(LocationObjectsData data)
    where T : LocationObjectModel
{
    private readonly Dictionary<string, T> _items = [];
    private readonly List<T> _values = [];
    private Action? _restore;

    public event Action<T>? OnCreated;

    public event Action<T>? OnPreRemoved;

    public int GetCount() => Values.Count;

    public T GetValue(int index) => Values[index];

    /// <summary>The live list, not a copy.</summary>
    public IReadOnlyList<T> GetValues() => Values;

    public void PlaceObjectToLocation(T item)
    {
        RestoreNow();
        if (_items.ContainsKey(item.InstanceId) || data.Objects.ContainsKey(item.InstanceId))
            throw new InvalidOperationException($"location object {item.InstanceId} already in collection");

        if (CreateItemData(item) is { } saved)
            data.Objects.Add(item.InstanceId, saved);
        Restore(item);
        OnCreated?.Invoke(item);
    }

    public void PlaceToWorld(LocationModel location)
    {
        foreach (var item in Values)
            item.PlaceToWorld(location);
    }

    /// <summary>The entry under which the object is saved; null for one that isn't saved.</summary>
    protected abstract LocationObjectItemData? CreateItemData(T item);

    /// <summary>Puts off the making of the saved objects until somebody asks for one.</summary>
    protected void RestoreLater(Action restore) => _restore = restore;

    /// <summary>Takes in an object that has its saved entry already, without announcing it.</summary>
    protected void Restore(T item)
    {
        _items.Add(item.InstanceId, item);
        _values.Add(item);
    }

    protected void Remove(T item)
    {
        OnPreRemoved?.Invoke(item);
        item.RemoveFromLocation();
        _values.Remove(item);
        _items.Remove(item.InstanceId);
        data.Objects.Remove(item.InstanceId);
    }

    protected bool TryGet(string? instanceId, [NotNullWhen(true)] out T? item)
    {
        RestoreNow();
        return _items.TryGetValue(instanceId ?? "", out item);
    }

    private List<T> Values
    {
        get
        {
            RestoreNow();
            return _values;
        }
    }

    private void RestoreNow()
    {
        if (_restore is not { } restore)
            return;

        _restore = null; // First: an object may ask for the others while it is made.
        restore();
    }
}
