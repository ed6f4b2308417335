using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Ui;

/// <summary>
/// What all interface elements have in common: their size and place. In a row, column or grid the layout decides, and sizes are
/// what they ask of it; elsewhere they fill their parent in each direction for which they have no size of their own.
/// </summary>
public abstract class UiElement : TemplateElement
{
    public Vector2? Size { get; set; }

    public Space? Width { get; set; }

    public Space? Height { get; set; }

    /// <summary>
    /// Share of the room that is left over in a row or column. With a width or height of 0 as well, neighbours that grow become
    /// equal.
    /// </summary>
    public float? Grow { get; set; }

    /// <summary>Where in the parent; inside a layout it floats above the others there.</summary>
    public Placement? Place { get; set; }

    /// <summary>Distance from the sides that it holds on to.</summary>
    public Edges Margin { get; set; }

    public sealed override Transform CreateTransform(SceneObject? parent) => new Rect();

    public sealed override void Build(SceneObject target)
    {
        var width = Size?.X ?? Width?.Units;
        var height = Size?.Y ?? Height?.Units;
        var rect = (Rect)target.Transform;
        rect.SizeDelta = new Vector2(width ?? rect.SizeDelta.X, height ?? rect.SizeDelta.Y);
        (Place ?? DefaultPlace(width is null, height is null)).Apply(rect, Margin);
        var floats = Place is not null && target.Parent?.Get<LayoutGroup>() is not null;
        if (floats || width is not null || height is not null || Grow is not null)
        {
            target.Add<LayoutElement>(element =>
            {
                var inLine = target.Parent?.Get<LinearLayout>();
                element.Width = Wish(width, inLine is not ColumnLayout);
                element.Height = Wish(height, inLine is not RowLayout);
                element.Ignored = floats;
            });
        }
        AddComponents(target);
    }

    protected abstract void AddComponents(SceneObject target);

    /// <summary>An inner object of an element, filling it unless it is placed otherwise.</summary>
    protected static Rect AddPart(SceneObject parent, string name)
    {
        var part = new SceneObject(parent.Stage, name, new Rect()) { Layer = parent.Layer };
        part.Attach(parent);
        var rect = (Rect)part.Transform;
        rect.Stretch();
        return rect;
    }

    private static Placement DefaultPlace(bool wide, bool high) => new(
        new Vector2(wide ? 0 : 0.5f, high ? 0 : 0.5f), new Vector2(wide ? 1 : 0.5f, high ? 1 : 0.5f));

    private LayoutSize Wish(float? size, bool canGrow)
    {
        var flexible = canGrow && Grow is { } share ? share : size is null ? -1 : 0;
        return new LayoutSize(size ?? -1, size ?? -1, flexible);
    }
}
