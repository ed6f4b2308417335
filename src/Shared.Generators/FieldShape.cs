namespace Murvel.Shared.Generators;

internal enum FieldShape
{
    Single,
    List,

    /// <summary>A dictionary with string keys.</summary>
    Map,
}
