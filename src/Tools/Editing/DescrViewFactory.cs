using System.Reflection;
using Murvel.Platform.Objects;
using Murvel.Shared.Checks;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>Makes the view that a node's "type" names. Each family of views has keys of its own.</summary>
public sealed class DescrViewFactory
{
    private readonly Dictionary<Type, SortedDictionary<string, Type>> _variants = [];

    public DescrViewFactory()
    {
        foreach (var type in typeof(DescrView).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(DescrView))))
        {
            if (type.GetCustomAttribute<TypeKeyAttribute>(inherit: false) is not { } mark)
                continue;

            if (!_variants.TryGetValue(mark.Family, out var family))
                _variants.Add(mark.Family, family = new SortedDictionary<string, Type>(StringComparer.Ordinal));
            foreach (var key in mark.Keys)
                family.Add(key, type);
        }
    }

    /// <summary>The classes of a family by the keys that nodes write.</summary>
    public IReadOnlyDictionary<string, Type> VariantsOf(Type family) => _variants[family];

    /// <summary>Puts the view on an object and has it read the node.</summary>
    /// <exception cref="DescrException">The node, or one below it, can't be shown.</exception>
    public T Create<T>(SceneObject owner, RawNode node)
        where T : DescrView
    {
        try
        {
            var (family, key) = (_variants[typeof(T)], node.GetString("type"));
            if (!family.TryGetValue(key, out var type))
                throw new DescrException(node, $"no type '{key}'{Spelling.Suggest(key, family.Keys)}");

            var view = (T)Activator.CreateInstance(type)!;
            owner.Add(view);
            view.Load(node);
            return view;
        }
        catch (Exception error) when (error is InvalidCastException or FormatException or KeyNotFoundException or ArgumentException)
        {
            throw new DescrException(node, error.Message, error);
        }
    }
}
