using System.Numerics;
using Murvel.Platform.Scenes;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Objects;

/// <summary>
/// A named node of the world or of the interface: a place in the tree, a transform and components. Everything seen, heard or
/// walked on is one of these.
/// </summary>
public sealed partial class SceneObject : ILive
{
    private static readonly List<SceneObject> Childless = [];

    /// <summary>Most objects never have a child, so they share an empty list.</summary>
    private List<SceneObject> _children = Childless;
    private readonly List<Component> _components = [];
    private bool _activeSelf = true;
    private bool _attached;
    private Scene? _scene;

    /// <summary>Creates an active object; without a parent it is a root of the stage.</summary>
    public SceneObject(Stage stage, string name, SceneObject? parent = null)
        : this(stage, name, parent?.Transform.CreateForChild() ?? new Transform())
    {
        Attach(parent);
    }

    /// <summary>
    /// Creates an object that is not in the tree yet: nothing on it runs until <see cref="Attach"/>. So a whole subtree can be
    /// built and its fields be set before the first callback.
    /// </summary>
    public SceneObject(Stage stage, string name, Transform transform)
    {
        Stage = stage;
        Name = name;
        Transform = transform;
        transform.Owner = this;
    }

    public Stage Stage { get; }

    public string Name { get; set; }

    /// <summary>The number of its layer, see <see cref="Layers"/>.</summary>
    public int Layer { get; set; }

    public Transform Transform { get; }

    public SceneObject? Parent { get; private set; }

    public Sequence<SceneObject> Children => new(_children);

    public Sequence<Component> Components => new(_components);

    /// <summary>That of its root.</summary>
    public Scene Scene => Parent?.Scene ?? _scene ?? Stage.Scenes.Active;

    public bool IsDestroyed { get; private set; }

    /// <summary>Its own switch.</summary>
    public bool ActiveSelf => _activeSelf;

    /// <summary>On, and so is every object above it.</summary>
    public bool ActiveInTree { get; private set; }

    /// <summary>The place among its siblings, which is also the order of drawing and of layout in the interface.</summary>
    public int Index
    {
        get => Parent is null ? Stage.Objects.IndexOfRoot(this) : Parent._children.IndexOf(this);
        set
        {
            if (Parent is null)
            {
                Stage.Objects.MoveRoot(this, value);
                return;
            }
            Parent._children.Remove(this);
            Parent._children.Insert(Math.Clamp(value, 0, Parent._children.Count), this);
            Parent.Transform.ChildrenChanged();
        }
    }

    /// <summary>The names from the root down, for logs.</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    public void SetActive(bool on)
    {
        if (_activeSelf == on)
            return;
        _activeSelf = on;
        Parent?.Transform.ChildrenChanged();
        Refresh();
    }

    /// <summary>Puts a new object into the tree and wakes it.</summary>
    public void Attach(SceneObject? parent)
    {
        if (_attached)
        {
            SetParent(parent, keepWorld: false);
            return;
        }
        _attached = true;
        Join(parent);
        Refresh();
    }

    /// <summary>
    /// Makes another object like this one, with all below it, at the same place below a parent. What referred to something
    /// inside refers to the copy's own; a template's switched-off objects stay off. Its components wake before this returns.
    /// </summary>
    public SceneObject Copy(SceneObject? parent = null)
    {
        var copy = new ObjectCopier().Copy(this);
        copy.Attach(parent);
        return copy;
    }

    /// <summary>The same, at a place in the world.</summary>
    public SceneObject Copy(SceneObject? parent, Vector3 position, Quaternion rotation)
    {
        var copy = new ObjectCopier().Copy(this);
        copy.Place(parent, position, rotation);
        return copy;
    }

    public void SetParent(SceneObject? parent, bool keepWorld = true)
    {
        if (parent == Parent)
            return;
        for (var above = parent; above is not null; above = above.Parent)
        {
            if (above == this)
                throw new InvalidOperationException($"{Path} can't be put below itself");
        }
        var (position, rotation, scale) = (Transform.Position, Transform.Rotation, Transform.Scale);
        _scene = Scene;
        Part();
        Join(parent);
        if (keepWorld)
            Transform.SetWorld(position, rotation, scale);
        Refresh();
    }

    public T Add<T>(Action<T>? setUp = null) where T : Component, new()
    {
        var component = new T();
        setUp?.Invoke(component);
        Add(component);
        return component;
    }

    public void Add(Component component)
    {
        component.Owner = this;
        _components.Add(component);
        Transform.ComponentsChanged();
        if (ActiveInTree)
            component.Activate();
    }

    /// <summary>Removes it and all below at the end of the frame.</summary>
    public void Destroy() => Stage.Objects.DestroyLater(this);

    public void DestroyNow()
    {
        if (IsDestroyed)
            return;
        if (ActiveInTree)
            Switch(false);
        Part();
        Bury();
    }

    public override string ToString() => Path;

    internal void MoveTo(Scene scene) => _scene = scene;

    /// <summary>Attaches a new object so that its components wake where it is to be.</summary>
    internal void Place(SceneObject? parent, Vector3 position, Quaternion rotation)
    {
        var above = parent?.Transform;
        Transform.LocalPosition = above?.ToLocal(position) ?? position;
        Transform.LocalRotation = above is null ? rotation : Quaternion.Inverse(above.Rotation) * rotation;
        Attach(parent);
    }

    internal void Remove(Component component)
    {
        component.Remove();
        Stage.Objects.Forget(component);
        _components.Remove(component);
        Transform.ComponentsChanged();
    }

    // As in Switch, the callbacks may destroy others on the way.
    private void Bury()
    {
        for (var i = 0; i < _children.Count; i++)
        {
            var child = _children[i];
            if (!child.IsDestroyed)
                child.Bury();
            i = StayOrRestart(_children, child, i);
        }
        for (var i = 0; i < _components.Count; i++)
        {
            var component = _components[i];
            component.Remove();
            Stage.Objects.Forget(component);
            i = StayOrRestart(_components, component, i);
        }
        IsDestroyed = true;
        Refresh();
    }

    /// <summary>When something left the list meanwhile, another one has taken its place: then it is gone through once more.</summary>
    private static int StayOrRestart<T>(List<T> list, T item, int index) where T : class =>
        index < list.Count && list[index] == item ? index : -1;

    private void Join(SceneObject? parent)
    {
        Parent = parent;
        if (parent is null)
        {
            _scene ??= Stage.Scenes.Active;
            Stage.Objects.AddRoot(this);
        }
        else
        {
            if (parent._children == Childless)
                parent._children = [];
            parent._children.Add(this);
            parent.Transform.ChildrenChanged();
        }
        Transform.MarkMoved();
        Transform.ParentChanged();
    }

    private void Part()
    {
        if (Parent is null)
            Stage.Objects.RemoveRoot(this);
        else
        {
            Parent._children.Remove(this);
            Parent.Transform.ChildrenChanged();
        }
        Parent = null;
    }

    private void Refresh()
    {
        var active = !IsDestroyed && _attached && _activeSelf && (Parent is null || Parent.ActiveInTree);
        if (active != ActiveInTree)
            Switch(active);
    }

    // The callbacks may change the tree under our feet, so nothing here relies on a list staying as it was.
    private void Switch(bool active)
    {
        ActiveInTree = active;
        for (var i = 0; i < _components.Count && ActiveInTree == active; i++)
        {
            var component = _components[i];
            if (active)
                component.Activate();
            else
                component.Deactivate();
            i = StayOrRestart(_components, component, i);
        }
        for (var i = 0; i < _children.Count && ActiveInTree == active; i++)
        {
            var child = _children[i];
            child._attached = true;
            child.Refresh();
            i = StayOrRestart(_children, child, i);
        }
    }
}
