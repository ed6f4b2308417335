namespace Murvel.Tools.Editing;

/// <summary>Marks what a view keeps under a key of its node. What reads the same without the key is left out when it is saved.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class DescrKeyAttribute(string key) : Attribute
{
    public string Key => key;

    /// <summary>It is written in any case.</summary>
    public bool Always { get; init; }

    /// <summary>Without the key it is what a new view has, rather than 0, false or nothing.</summary>
    public bool IsDefaultKept { get; init; }
}
