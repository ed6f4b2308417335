using System.Collections;
using Murvel.Client.Core;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>
/// Rows that are copied from one pattern as they are needed, and hidden instead of destroyed. Those that the template put below
/// the root already are the first ones.
/// </summary>
public class InstantiableUiList<T> : IReadOnlyList<T> where T : Component, IInstantiableUiElement
{
    private readonly T _prefab;
    private readonly SceneObject _itemsRoot;
    private readonly GameManager _manager;
    private readonly List<T> _list;

    public InstantiableUiList(T prefab, SceneObject itemsRoot, GameManager manager)
    {
        (_prefab, _itemsRoot, _manager) = (prefab, itemsRoot, manager);

        // The pattern itself may be parked below the root.
        _list = itemsRoot.Down<T>(inactive: true).FindAll(item => !item.Owner.IsWithin(prefab.Owner));
        foreach (var item in _list)
            InitItem(item, manager);
    }

    /// <summary>All items that exist, hidden ones too.</summary>
    public int Count => _list.Count;

    /// <summary>Creates it, and all before it, if it is missing.</summary>
    public T this[int index]
    {
        get
        {
            while (_list.Count <= index)
            {
                var copy = _prefab.Copy(_itemsRoot);
                InitItem(copy, _manager);
                _list.Add(copy);
            }

            return _list[index];
        }
    }

    /// <summary>Shows exactly that many items.</summary>
    public void PreparePrefabsCountIfNeeded(int count)
    {
        for (var i = 0; i < Math.Max(count, _list.Count); i++)
            SetItemVisible(this[i], i < count);
    }

    /// <summary>Shows one item for each of the values.</summary>
    public void Fill<TValue>(IEnumerable<TValue> values, Action<T, TValue> setup)
    {
        var all = values as IReadOnlyList<TValue> ?? [.. values];
        PreparePrefabsCountIfNeeded(all.Count);
        for (var i = 0; i < all.Count; i++)
            setup(_list[i], all[i]);
    }

    public void DisableAll() => PreparePrefabsCountIfNeeded(0);

    /// <summary>The objects stay below the root, but no longer belong to the list.</summary>
    public void Dispose()
    {
        foreach (var item in _list)
            DisposeItem(item);
        _list.Clear();
    }

    public T? FirstOrDefault() => _list.Count > 0 ? _list[0] : null;

    public List<T>.Enumerator GetEnumerator() => _list.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    protected virtual void InitItem(T item, GameManager manager) => item.Init(manager);

    protected virtual void DisposeItem(T item) => item.Dispose();

    protected virtual void SetItemVisible(T item, bool visible) => item.Owner.SetActive(visible);
}
