namespace Murvel.Shared.Serialization;

/// <summary>Declares one subclass of a record class and the tag ("_t") by which its saved form is known.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class JsonIncludeAttribute(string name, Type type) : Attribute
{
    public string Name { get; } = name;

    public Type Type { get; } = type;
}
