/*
 * Supplies the components, elements and settings that the template tests write in XML. Attributes
 * set their members, ids bind the authored fields of a view, and the elements build content of
 * their own. The tests spell these names in templates and expected messages, so renaming a member
 * breaks them.
 */
using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Tests.Templates;

// What the templates of these tests are made of.

public sealed class Lamp : Component
{
    public float Range = 10;

    public Vector3 Tint { get; set; } = Vector3.One;

    public Curve Flicker { get; set; } = new();

    public LampSettings? Settings { get; set; }
}

public sealed class Caption : Component
{
    public string Words { get; set; } = "";
}

public sealed class CaptionElement : TemplateElement
{
    public bool Shout { get; set; }

    public override void Build(SceneObject target) => target.Add<Caption>(caption => caption.Words = Shout ? "!" : "");
}

public sealed class FrameElement : TemplateElement
{
    /// <summary>
    /// Has to become the first child, because ContentOf takes Children[0]. A Frame's written
    /// children therefore end up below "root".
    /// </summary>
    public override void Build(SceneObject target) => _ = new SceneObject(target.Stage, "root", target);

    public override SceneObject ContentOf(SceneObject target) => target.Children[0];
}

public sealed class Shelf : Component
{
    [Authored] private Caption _title;
    [Authored] private SceneObject _board;
    [Authored] private ShelfRow _rowPrefab;
    /// <summary>
    /// Nullable, so a template may leave it out without a message, unlike _title, whose absence in
    /// a ShelfRow is an error.
    /// </summary>
    [Authored] private Lamp? _lamp;
    [Authored] private float _speed = 2;
    [Authored] private Caption[] _marks = [];
    [Authored] private List<Stop> _stops = [];

    public Caption Title => _title;

    public SceneObject Board => _board;

    public ShelfRow RowPrefab => _rowPrefab;

    public Lamp? Lamp => _lamp;

    public float Speed => _speed;

    public Caption[] Marks => _marks;

    public IReadOnlyList<Stop> Stops => _stops;
}

public sealed class ShelfRow : Component
{
    [Authored] private Caption _title;

    public Caption Title => _title;
}

/// <summary>
/// No component but a plain object, written inside a list element; a copied view gets its own.
/// </summary>
[Authored]
public sealed class Stop
{
    public float At;
    public SceneObject? Target;
}

[Authored]
public sealed class LampSettings
{
    public float Oil;
    public List<Stop> Stops = [];
}
