namespace Murvel.Shared.Serialization;

/// <summary>The JSON key under which a record's field is saved.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonNameAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
