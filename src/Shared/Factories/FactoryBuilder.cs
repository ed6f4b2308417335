using System.Reflection;

namespace Murvel.Shared.Factories;

/// <summary>
/// Builds objects by the key under which data names their class. Each base type has keys of its own, so one key can
/// stand for different classes.
/// </summary>
public sealed class FactoryBuilder
{
    private readonly Dictionary<Type, Dictionary<string, Type>> _variants = [];

    /// <summary>The base types that have keys.</summary>
    public IEnumerable<Type> Families => _variants.Keys;

    /// <summary>Registers those of the classes that carry a <see cref="TypeKeyAttribute"/>.</summary>
    /// <exception cref="InvalidOperationException">Two classes claim one key.</exception>
    public static FactoryBuilder From(IEnumerable<Type> types)
    {
        var factory = new FactoryBuilder();
        foreach (var type in types)
        foreach (var attribute in type.GetCustomAttributes<TypeKeyAttribute>(inherit: false))
        foreach (var key in attribute.Keys)
        {
            var table = factory.TableOf(attribute.Family);
            if (!table.TryAdd(key, type))
                throw new InvalidOperationException($"{table[key].Name} and {type.Name} both are the {attribute.Family.Name} \"{key}\"");
        }

        return factory;
    }

    /// <summary>Registers a class under a key of the base type; a later one takes the key over.</summary>
    public void AddVariant<T>(string key, Type type) => TableOf(typeof(T))[key] = type;

    public T Build<T>(string key) => (T)Constructors.Invoke(_variants[typeof(T)][key]);

    /// <summary>The class takes those of the arguments that it needs.</summary>
    public T Build<T>(string key, params ReadOnlySpan<object?> args) =>
        _variants[typeof(T)].TryGetValue(key, out var type)
            ? (T)Constructors.Invoke(type, args)
            : throw new ArgumentException($"No type \"{key}\" for interface \"{typeof(T).FullName}\"");

    /// <exception cref="KeyNotFoundException">Nothing was ever registered for the base type.</exception>
    public bool ContainsKey<T>(string key) => _variants[typeof(T)].ContainsKey(key);

    /// <summary>The classes of a base type by key.</summary>
    public IReadOnlyDictionary<string, Type> VariantsOf(Type family) => _variants.GetValueOrDefault(family) ?? [];

    private Dictionary<string, Type> TableOf(Type family)
    {
        if (!_variants.TryGetValue(family, out var table))
            _variants.Add(family, table = new Dictionary<string, Type>(StringComparer.Ordinal));
        return table;
    }
}
