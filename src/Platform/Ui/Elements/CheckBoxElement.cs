/*
 * Builds a check box from a box part, a mark inside it and a label, and joins them with a Toggle
 * on the outer object. The Toggle shows and hides the mark, and shades the box under the pointer.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Ui;

/// <summary>A small box that is ticked, with a text behind it.</summary>
public sealed class CheckBoxElement : LabelledElement
{
    public CheckBoxElement() => (Align, Text) = (Alignment.MiddleLeft, "");

    public Sprite? Box { get; set; }

    public Color BoxColor { get; set; } = Rendering.Color.White;

    public Sprite? Mark { get; set; }

    public Color MarkColor { get; set; } = Rendering.Color.White;

    protected override void AddComponents(SceneObject target)
    {
        Color ??= Rendering.Color.Clear;
        base.AddComponents(target);
        var box = AddPart(target, "box").Owner;
        var size = new LayoutSize(TextSize * 1.3f, TextSize * 1.3f, 0);
        box.Add<LayoutElement>(element => (element.Width, element.Height) = (size, size));
        var frame = box.Add<Image>(image => (image.Sprite, image.Color, image.RaycastTarget) = (Box, BoxColor, false));
        var mark = AddPart(box, "mark");
        // A negative delta makes the mark smaller than the span of its anchors, by 10 units each
        // way for a text size of 20.
        mark.SizeDelta = new Vector2(-TextSize * 0.5f);
        mark.Owner.Add<Image>(image => (image.Sprite, image.Color, image.RaycastTarget) = (Mark, MarkColor, false));
        // Matches a Toggle that starts off; from then on the Toggle sets this.
        mark.Owner.SetActive(false);
        // Needs both parts, so it comes after them. Without Target the Toggle would shade the
        // graphic on its own object, not the box.
        target.Add<Toggle>(toggle => (toggle.Mark, toggle.Target) = (mark.Owner, frame));
        AddLabel(target, bold: false);
    }
}
