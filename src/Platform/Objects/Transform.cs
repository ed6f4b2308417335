using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Objects;

/// <summary>
/// Where an object is: left-handed, y up, z forward, in metres. World values are worked out when they are asked for.
/// </summary>
public class Transform : ILive
{
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Matrix _world = Matrix.Identity;
    private Quaternion _rotation = Quaternion.Identity;
    private bool _stale = true;
    private bool _changed = true;

    public SceneObject Owner { get; internal set; } = null!;

    public Transform? Parent => Owner.Parent?.Transform;

    public bool IsDestroyed => Owner.IsDestroyed;

    /// <summary>Another number whenever it moved since <see cref="World"/> was last read: for several watchers at once.</summary>
    internal int Version { get; private set; }

    /// <summary>Set whenever it moved, itself or with a parent; whoever watches it clears it.</summary>
    [NotAuthored]
    public bool Changed
    {
        get => _changed;
        set
        {
            _changed = value;
            // All above it are fresh then, and tell of their next move.
            if (!value)
                Freshen();
        }
    }

    [Authored("position")]
    public virtual Vector3 LocalPosition
    {
        get => _localPosition;
        set
        {
            if (_localPosition == value)
                return;
            _localPosition = value;
            MarkMoved();
        }
    }

    [NotAuthored]
    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            if (_localRotation == value)
                return;
            _localRotation = value;
            MarkMoved();
        }
    }

    /// <summary>Degrees about z, then x, then y.</summary>
    [Authored("rotation")]
    public Vector3 LocalEuler
    {
        get => Angles.ToEuler(_localRotation);
        set => LocalRotation = Angles.FromEuler(value);
    }

    [Authored("scale")]
    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale == value)
                return;
            _localScale = value;
            MarkMoved();
        }
    }

    [NotAuthored]
    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent is { } parent ? parent.World.Inverse().Point(value) : value;
    }

    [NotAuthored]
    public Quaternion Rotation
    {
        get
        {
            Freshen();
            return _rotation;
        }
        set => LocalRotation = Parent is { } parent ? Quaternion.Inverse(parent.Rotation) * value : value;
    }

    /// <summary>The scale with those of all parents.</summary>
    public Vector3 Scale => Parent is { } parent ? parent.Scale * _localScale : _localScale;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    /// <summary>Local to world.</summary>
    public Matrix World
    {
        get
        {
            Freshen();
            return _world;
        }
    }

    public Vector3 ToWorld(Vector3 localPoint) => World.Point(localPoint);

    public Vector3 ToLocal(Vector3 worldPoint) => World.Inverse().Point(worldPoint);

    public void LookAt(Vector3 worldPoint) => LookAt(worldPoint, Vector3.UnitY);

    public void LookAt(Vector3 worldPoint, Vector3 up)
    {
        var direction = worldPoint - Position;
        if (direction.LengthSquared() > 1e-12f)
            Rotation = Angles.LookRotation(direction, up);
    }

    /// <summary>Sets place and rotation in the world and keeps the scale.</summary>
    public void SetWorld(Vector3 position, Quaternion rotation)
    {
        if (Parent is not { } parent)
        {
            LocalPosition = position;
            LocalRotation = rotation;
            return;
        }
        LocalPosition = parent.World.Inverse().Point(position);
        LocalRotation = Quaternion.Normalize(Quaternion.Inverse(parent.Rotation) * rotation);
    }

    /// <summary>Sets the placement in the world; the scale is met as far as the parents' rotations allow.</summary>
    public void SetWorld(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        SetWorld(position, rotation);
        var above = Parent?.Scale ?? Vector3.One;
        LocalScale = new Vector3(Divide(scale.X, above.X), Divide(scale.Y, above.Y), Divide(scale.Z, above.Z));

        static float Divide(float value, float by) => by == 0 ? 0 : value / by;
    }

    /// <summary>A new transform of the kind that children of this one have: those of a rectangle are rectangles.</summary>
    protected internal virtual Transform CreateForChild() => new();

    /// <summary>Takes over the placement below the parent from another transform of the same class.</summary>
    protected internal virtual void CopyFrom(Transform source)
    {
        LocalPosition = source.LocalPosition;
        LocalRotation = source.LocalRotation;
        LocalScale = source.LocalScale;
    }

    /// <summary>A child came, went, was switched or changed places.</summary>
    protected internal virtual void ChildrenChanged()
    {
    }

    /// <summary>It has another parent now.</summary>
    protected internal virtual void ParentChanged()
    {
    }

    /// <summary>A component came or went.</summary>
    protected internal virtual void ComponentsChanged()
    {
    }

    /// <summary>Its placement below the parent; a rectangle works out its position from its anchors first.</summary>
    protected virtual Matrix LocalMatrix() => Matrix.Place(_localPosition, _localRotation, _localScale);

    protected internal void MarkMoved()
    {
        if (_stale && Changed)
            return;
        _stale = true;
        Changed = true;
        Version++;
        for (var i = 0; i < Owner.Children.Count; i++)
            Owner.Children[i].Transform.MarkMoved();
    }

    private void Freshen()
    {
        if (!_stale)
            return;
        var parent = Parent;
        var local = LocalMatrix();
        _world = parent is null ? local : parent.World * local;
        _rotation = parent is null ? _localRotation : Quaternion.Normalize(parent.Rotation * _localRotation);
        _stale = false;
    }
}
