/*
 * Builds a masked box whose "content" part holds the children in a row or column and is moved by a
 * ScrollView, with a bar on top. ContentOf finds that part through the ScrollView, so it works
 * only after AddComponents has run. AddBar also serves ListElement and looks up the ScrollView on
 * the target, which therefore has to be there first.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Ui;

/// <summary>A window onto its children, which stand in a column or, for horizontal scrolling, in a row.</summary>
public sealed class ScrollElement : BoxElement
{
    /// <summary>Pixels that a selected row's frame stands out.</summary>
    internal const float FrameSlack = 6;

    private const float BarThickness = 6;
    private const float BarMargin = 2;

    public bool Horizontal { get; set; }

    public Space Gap { get; set; }

    public Edges Padding { get; set; }

    public Color BarColor { get; set; } = new(1, 1, 1, 0.3f);

    public override SceneObject ContentOf(SceneObject target) => target.Get<ScrollView>()!.Content!.Owner;

    protected override void AddComponents(SceneObject target)
    {
        Color ??= Rendering.Color.Clear;
        base.AddComponents(target);
        target.Add<Mask>(static mask => mask.Slack = FrameSlack);
        // The content hangs on the edge where scrolling starts: a column spans the top edge and
        // grows downwards from its upper left pivot, a row spans the left edge and grows to the
        // right.
        var content = AddPart(target, "content");
        (content.AnchorMin, content.AnchorMax, content.Pivot) = Horizontal
            ? (Vector2.Zero, Vector2.UnitY, Vector2.UnitY)
            : (Vector2.UnitY, Vector2.One, Vector2.UnitY);
        LinearLayout layout = Horizontal ? new RowLayout() : new ColumnLayout();
        (layout.Spacing, layout.Padding) = (Gap, Padding);
        content.Owner.Add(layout);
        // Fits along the scrolling direction only; across it, the anchors already stretch the
        // content to the window.
        content.Owner.Add<SizeFitter>(fitter => (fitter.Width, fitter.Height) = (Horizontal, !Horizontal));
        target.Add<ScrollView>(view => (view.Content, view.Horizontal, view.Vertical) = (content, Horizontal, !Horizontal));
        AddBar(target, Horizontal, BarColor);
    }

    /// <summary>A thin bar along the lower or right edge.</summary>
    internal static void AddBar(SceneObject target, bool horizontal, Color color)
    {
        var bar = AddPart(target, "bar");
        bar.Owner.Add<Image>(static image => image.Color = Rendering.Color.Clear);
        // A vertical line is 6 wide and ends 2 short of the right edge; a horizontal one is 6 high
        // and starts 2 above the lower edge.
        var line = AddPart(bar.Owner, "line");
        (line.AnchorMin, line.AnchorMax, line.Pivot) = horizontal
            ? (Vector2.Zero, Vector2.UnitX, Vector2.Zero)
            : (Vector2.UnitX, Vector2.One, Vector2.UnitX);
        (line.SizeDelta, line.AnchoredPosition) = horizontal
            ? (new Vector2(0, BarThickness), new Vector2(0, BarMargin))
            : (new Vector2(BarThickness, 0), new Vector2(-BarMargin, 0));
        var shape = target.Stage.Assets.Load<Sprite>("ui/panel(radius=3)");
        line.Owner.Add<Image>(image => (image.Sprite, image.Color, image.RaycastTarget) = (shape, color, false));
        bar.Owner.Add<ScrollBar>(made => (made.View, made.Horizontal) = (target.Get<ScrollView>(), horizontal));
    }
}
