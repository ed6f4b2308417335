/*
 * Names a group of root objects without holding a list of them: the shared registry knows them
 * all.
 */
using Murvel.Platform.Objects;

namespace Murvel.Platform.Scenes;

/// <summary>Root objects that came together and go together.</summary>
public sealed class Scene
{
    private readonly ObjectRegistry _objects;

    internal Scene(string name, ObjectRegistry objects)
    {
        Name = name;
        _objects = objects;
    }

    public string Name { get; }

    public bool IsLoaded { get; internal set; } = true;

    /// <summary>
    /// A lazy query over the registry, which SceneList copies before it destroys the roots.
    /// </summary>
    public IEnumerable<SceneObject> Roots => _objects.Roots.Where(root => root.Scene == this);

    public override string ToString() => Name;
}
