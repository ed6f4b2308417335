namespace Murvel.Shared.Serialization;

/// <summary>
/// Registers a record class as a kind of the record that it derives from. Without it, a saved one would be read back as the base.
/// </summary>
/// <param name="tag">Its name in saves ("_t"), which stays for good.</param>
/// <param name="types">The design types whose state it keeps; only the one that is called like the tag, unless others are given.</param>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class RecordKindAttribute(string tag, params string[] types) : Attribute
{
    public string Tag { get; } = tag;

    public IReadOnlyList<string> Types { get; } = types;
}
