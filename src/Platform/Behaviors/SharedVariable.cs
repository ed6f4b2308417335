namespace Murvel.Platform.Behaviors;

/// <summary>A value that tasks hand to one another. A shared one is a variable of the tree; others belong to one task.</summary>
public abstract class SharedVariable
{
    public string Name { get; set; } = "";

    public bool IsShared { get; set; }

    /// <summary>Made while the tree runs.</summary>
    public bool IsDynamic { get; set; }

    /// <summary>It should be one of the tree's, but none was chosen.</summary>
    public bool IsNone => IsShared && Name.Length == 0;

    public abstract Type ValueType { get; }

    public abstract object? GetValue();

    /// <summary>
    /// Takes a value, or that of another variable. Numbers and booleans are converted, towards zero; a value of another kind is an
    /// <see cref="InvalidCastException"/>.
    /// </summary>
    public abstract void SetValue(object? value);

    /// <summary>A new variable of the same kind and value.</summary>
    public SharedVariable Copy(string name)
    {
        var copy = (SharedVariable)Activator.CreateInstance(GetType())!;
        (copy.Name, copy.IsShared) = (name, IsShared);
        copy.SetValue(this);
        return copy;
    }
}
