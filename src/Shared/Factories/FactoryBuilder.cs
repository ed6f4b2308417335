namespace Murvel.Shared.Factories;

/// <summary>
/// Builds objects by the key under which data names their class. Each base type has keys of its own, so one key can
/// stand for different classes.
/// </summary>
public sealed class FactoryBuilder
{
    private readonly Dictionary<Type, Dictionary<string, Type>> _variants = [];
    private readonly Dictionary<(Type Family, string Key), Constructor> _constructors = [];

    /// <summary>The base types that have keys.</summary>
    public IEnumerable<Type> Families => _variants.Keys;

    /// <summary>Registers a class under a key of the base type; a later one takes the key over.</summary>
    public void AddVariant<T>(string key, Type type) => AddVariant<T>(key, type, given => Constructors.Invoke(type, given));

    /// <inheritdoc cref="AddVariant{T}(string, Type)"/>
    /// <param name="constructor">Is given the arguments that the <see cref="TypeFamilyAttribute"/> of the base type lists.</param>
    public void AddVariant<T>(string key, Type type, Constructor constructor)
    {
        if (!_variants.TryGetValue(typeof(T), out var table))
            _variants.Add(typeof(T), table = new Dictionary<string, Type>(StringComparer.Ordinal));
        table[key] = type;
        _constructors[(typeof(T), key)] = constructor;
    }

    public T Build<T>(string key) => (T)_constructors[(typeof(T), key)]([]);

    /// <summary>The class takes those of the arguments that it needs.</summary>
    public T Build<T>(string key, params ReadOnlySpan<object?> args) =>
        ContainsKey<T>(key)
            ? (T)_constructors[(typeof(T), key)](args)
            : throw new ArgumentException($"No type \"{key}\" for interface \"{typeof(T).FullName}\"");

    /// <exception cref="KeyNotFoundException">Nothing was ever registered for the base type.</exception>
    public bool ContainsKey<T>(string key) => _variants[typeof(T)].ContainsKey(key);

    /// <summary>The first key under which a class is registered.</summary>
    public string KeyOf<T>(Type type) => VariantsOf(typeof(T)).First(variant => variant.Value == type).Key;

    /// <summary>The classes of a base type by key.</summary>
    public IReadOnlyDictionary<string, Type> VariantsOf(Type family) => _variants.GetValueOrDefault(family) ?? [];
}
