namespace Murvel.Model.Core;

/// <summary>Base of the design records that stand under a key in a table.</summary>
public abstract class Description(string id)
{
    /// <summary>The key; empty for a record outside of a table.</summary>
    public string Id { get; } = id;
}
