namespace Murvel.Shared.Factories;

/// <summary>Marks a base type whose classes are chosen by key, and tells the arguments that they are made with.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Interface, Inherited = false)]
public sealed class TypeFamilyAttribute(params Type[] arguments) : Attribute
{
    public IReadOnlyList<Type> Arguments { get; } = arguments;
}
