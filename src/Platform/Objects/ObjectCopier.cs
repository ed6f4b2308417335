using System.Collections;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Objects;

/// <summary>
/// Copies a subtree: transforms, switches, and of each component what a template can set. References from inside the subtree
/// to inside it lead to the copies, all others stay.
/// </summary>
/// <param name="takes">Chooses the components that come along; all do without it.</param>
internal sealed class ObjectCopier(Predicate<Component>? takes = null)
{
    private readonly Dictionary<object, object> _twins = new(ReferenceEqualityComparer.Instance);
    private readonly List<(Component From, Component To)> _components = [];
    private SceneObject? _source;

    /// <summary>The copy isn't in the tree yet.</summary>
    public SceneObject Copy(SceneObject source)
    {
        _source = source;
        var copy = CopyTree(source, null);
        foreach (var (from, to) in _components)
            CopyMembers(from, to);
        return copy;
    }

    public T TwinOf<T>(T source) where T : class => (T)_twins[source];

    private SceneObject CopyTree(SceneObject source, SceneObject? parent)
    {
        var transform = source.Transform.GetType() == typeof(Transform)
            ? new Transform()
            : (Transform)Activator.CreateInstance(source.Transform.GetType(), nonPublic: true)!;
        var copy = new SceneObject(source.Stage, source.Name, transform) { Layer = source.Layer };
        copy.SetActive(source.ActiveSelf);
        if (parent is not null)
            copy.Attach(parent);
        transform.CopyFrom(source.Transform);
        _twins.Add(source, copy);
        _twins.Add(source.Transform, transform);
        foreach (var component in source.Components)
        {
            if (component.IsDestroyed || takes?.Invoke(component) == false)
                continue;
            var twin = (Component)Activator.CreateInstance(component.GetType(), nonPublic: true)!;
            copy.Add(twin);
            _twins.Add(component, twin);
            _components.Add((component, twin));
        }
        foreach (var child in source.Children)
            CopyTree(child, copy);
        return copy;
    }

    private void CopyMembers(object from, object to)
    {
        foreach (var member in AuthoredType.Of(from.GetType()).Members)
        {
            var value = member.Get(from);
            // What no template has set is left alone: the setters of views may use parts that they don't have yet.
            if (Equals(value, member.Get(to)))
                continue;
            member.Set(to, member.IsPlain ? value : CopyValue(value));
        }
    }

    /// <summary>Lists and authored data are copied, scene things lead to their twins, assets are shared.</summary>
    private object? CopyValue(object? value)
    {
        switch (value)
        {
            case null:
                return null;
            case Array array:
                var items = (Array)array.Clone();
                for (var i = 0; i < items.Length && items.Rank == 1; i++)
                    items.SetValue(CopyValue(items.GetValue(i)), i);
                return items;
            case IList list when value.GetType().IsGenericType && value.GetType().GetGenericTypeDefinition() == typeof(List<>):
                var copies = (IList)Activator.CreateInstance(value.GetType(), list.Count)!;
                foreach (var item in list)
                    copies.Add(CopyValue(item));
                return copies;
        }
        if (_twins.TryGetValue(value, out var twin))
            return twin;
        if (!AuthoredType.IsData(value.GetType()) || _source!.Stage.Assets.IsShared(value))
            return value;
        var copy = Activator.CreateInstance(value.GetType(), nonPublic: true)!;
        if (!value.GetType().IsValueType)
            _twins.Add(value, copy);
        CopyMembers(value, copy);
        return copy;
    }
}
