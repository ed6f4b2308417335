using System.Reflection;

namespace Murvel.Shared.Factories;

/// <summary>
/// Builds objects by the key under which data names their class. Each base type has keys of its own, so one key can
/// stand for different classes.
/// </summary>
public sealed class FactoryBuilder
{
    private readonly Dictionary<Type, Dictionary<string, Type>> _variants = [];

    /// <summary>Registers a class under a key of the base type; a later one takes the key over.</summary>
    public void AddVariant<T>(string key, Type type)
    {
        if (!_variants.TryGetValue(typeof(T), out var table))
            _variants.Add(typeof(T), table = new Dictionary<string, Type>(StringComparer.Ordinal));
        table[key] = type;
    }

    public T Build<T>(string key) => Create<T>(_variants[typeof(T)][key], []);

    public T Build<T>(string key, params object?[] args) =>
        _variants[typeof(T)].TryGetValue(key, out var type)
            ? Create<T>(type, args)
            : throw new ArgumentException($"No type \"{key}\" for interface \"{typeof(T).FullName}\"");

    /// <exception cref="KeyNotFoundException">Nothing was ever registered for the base type.</exception>
    public bool ContainsKey<T>(string key) => _variants[typeof(T)].ContainsKey(key);

    private static T Create<T>(Type type, object?[] args) =>
        (T)Activator.CreateInstance(
            type, BindingFlags.Public | BindingFlags.Instance | BindingFlags.DoNotWrapExceptions, null, args, null)!;
}
