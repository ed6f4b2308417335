namespace Murvel.Platform.Objects;

/// <summary>Finding components and objects, from an object up or down.</summary>
public sealed partial class SceneObject
{
    /// <summary>The first component of a class or interface on this object.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in _components)
        {
            if (component is T match && !component.IsDestroyed)
                return match;
        }
        return null;
    }

    public T[] GetAll<T>() where T : class => _components.OfType<T>().ToArray();

    /// <summary>The nearest one here or above.</summary>
    public T? Up<T>() where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
        {
            if (at.Get<T>() is { } match)
                return match;
        }
        return null;
    }

    /// <summary>All here and below, depth first.</summary>
    public List<T> Down<T>(bool inactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, inactive);
        return found;
    }

    /// <summary>The same, added to a list of the caller's.</summary>
    public void Down<T>(List<T> found) where T : class => Collect(found, inactive: false);

    /// <summary>Whether it is that object, or lies somewhere below it.</summary>
    public bool IsWithin(SceneObject other)
    {
        for (var at = this; at is not null; at = at.Parent)
        {
            if (at == other)
                return true;
        }
        return false;
    }

    /// <summary>The first object of that name here or below, depth first, inactive ones too.</summary>
    public SceneObject? Find(string name)
    {
        if (Name == name)
            return this;
        foreach (var child in _children)
        {
            if (child.Find(name) is { } match)
                return match;
        }
        return null;
    }

    private void Collect<T>(List<T> found, bool inactive) where T : class
    {
        foreach (var component in _components)
        {
            if (component is T match)
                found.Add(match);
        }
        foreach (var child in _children)
        {
            if (inactive || child._activeSelf)
                child.Collect(found, inactive);
        }
    }
}
