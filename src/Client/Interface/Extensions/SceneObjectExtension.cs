using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>Searches and changes in the tree of objects, beyond those that <see cref="SceneObject"/> has itself.</summary>
public static class SceneObjectExtension
{
    /// <summary>All objects of a name here and below, depth first, inactive ones too.</summary>
    public static IEnumerable<SceneObject> FindChildrenByName(this SceneObject root, string name)
    {
        if (root.Name == name)
            yield return root;
        foreach (var child in root.Children)
        {
            foreach (var found in child.FindChildrenByName(name))
                yield return found;
        }
    }

    /// <summary>The topmost object above, or itself.</summary>
    public static SceneObject FindRoot(this SceneObject node)
    {
        while (node.Parent is { } parent)
            node = parent;
        return node;
    }

    /// <summary>All components of a class here and above, the nearest first.</summary>
    public static IEnumerable<T> GetComponentsInParentChain<T>(this SceneObject node) where T : class
    {
        for (var at = node; at is not null; at = at.Parent)
        {
            foreach (var component in at.GetAll<T>())
                yield return component;
        }
    }

    /// <summary>Inactive ones too.</summary>
    /// <param name="types">Only these very classes; none for all.</param>
    public static void ForEachComponentInChildren<T>(this SceneObject? root, Action<T> action, params IReadOnlyCollection<Type> types) where T : class
    {
        foreach (var component in root?.Down<T>(inactive: true) ?? [])
        {
            if (types.Count == 0 || types.Contains(component.GetType()))
                action(component);
        }
    }

    /// <summary>An empty object at the parent's own place.</summary>
    public static SceneObject AddChild(this SceneObject root, string name) => new(root.Stage, name, root);

    /// <summary>The object at a path such as "effects/fire", made as far as it is missing.</summary>
    public static SceneObject FindOrCreateTransformHierarchy(this SceneObject root, string path) => path.Split('/').Aggregate(
        root, static (at, name) => at.Children.FirstOrDefault(child => child.Name == name) ?? at.AddChild(name));

    /// <summary>They are gone at the end of the frame.</summary>
    public static void RemoveAllChildren(this SceneObject root)
    {
        foreach (var child in root.Children)
            child.Destroy();
    }

    /// <summary>Looks at direct children only; those that are switched off count if it is asked for.</summary>
    public static T? GetComponentOnlyInMyChildren<T>(this Component component, bool includeDisabled = false) where T : class =>
        component.GetComponentsOnlyInMyChildren<T>(includeDisabled).FirstOrDefault();

    public static IEnumerable<T> GetComponentsOnlyInMyChildren<T>(this Component component, bool includeDisabled = false) where T : class =>
        component.Owner.Children.Where(child => child.ActiveSelf || includeDisabled).Select(static child => child.Get<T>()).OfType<T>();
}
