namespace Murvel.Shared.Factories;

/// <summary>Registers a class under the keys by which data names it.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public abstract class TypeKeyAttribute(Type family, string[] keys) : Attribute
{
    public Type Family { get; } = family;

    public IReadOnlyList<string> Keys { get; } = keys;
}

/// <inheritdoc/>
/// <typeparam name="TFamily">The base type among whose keys these are.</typeparam>
public sealed class TypeKeyAttribute<TFamily>(params string[] keys) : TypeKeyAttribute(typeof(TFamily), keys);
