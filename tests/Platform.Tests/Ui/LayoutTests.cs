/*
 * Checks how rectangles, canvases and layouts turn anchors, scales and size wishes into positions.
 * The constructor gives each test a fresh stage of 1920 by 1080 with one canvas, and the Child and
 * Sized helpers hang rectangles below it. Plain rectangle and canvas values are read at once,
 * while layouts are arranged by Stage.Frame, so those tests run a frame between a change and its
 * assert. Expected numbers are worked out by hand from sizes, padding and spacing.
 */
using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;

namespace Murvel.Platform.Tests.Ui;

public sealed class LayoutTests
{
    private readonly Stage _stage = new();
    private readonly Canvas _canvas;

    public LayoutTests()
    {
        // At this size the canvas has a scale of 1, so canvas units and screen pixels agree until
        // a test resizes the screen.
        _stage.Screen.Resize(1920, 1080);
        _canvas = Canvas.Create(_stage, "canvas");
    }

    [Fact]
    public void ARectangleStretchesBetweenItsAnchorsAndCountsPixelsFromTheLowerLeft()
    {
        var panel = Child(_canvas.Owner);
        panel.Stretch(left: 100, lower: 50, right: 20, upper: 30);
        var corner = Child(panel.Owner);
        // Anchors and pivot in the upper right corner tie the small rectangle to that corner of
        // the panel: 100 + 1800 = 1900 and 50 + 1000 = 1050.
        corner.AnchorMin = corner.AnchorMax = corner.Pivot = Vector2.One;
        corner.Size = new Vector2(40, 10);

        Assert.Equal(new Vector2(1800, 1000), panel.Size);
        Assert.Equal(new Vector3(1900, 1050, 0), corner.Position);
        Assert.True(corner.Contains(new Vector2(1861, 1041)));
        Assert.False(corner.Contains(new Vector2(1859, 1041)));
        Span<Vector3> corners = stackalloc Vector3[4];
        corner.Corners(corners);
        // The order is lower left, upper left, upper right, lower right.
        Assert.Equal([new(1860, 1040, 0), new(1860, 1050, 0), new(1900, 1050, 0), new(1900, 1040, 0)], corners.ToArray());

        // At half the screen the scale is 0.5. Sizes stay in canvas units, while positions are in
        // pixels and halve.
        _stage.Screen.Resize(960, 540);
        Assert.Equal(new Vector2(1800, 1000), panel.Size);
        Assert.Equal(new Vector3(950, 525, 0), corner.Position);

        // A position set in pixels must read back the same although the canvas is scaled.
        corner.Position = new Vector3(100, 100, 0);
        Assert.Equal(new Vector3(100, 100, 0), corner.Position);
    }

    [Fact]
    public void OneThatThrowsIsLoggedOnceAndTheOthersAreSeen()
    {
        var log = new List<string>();
        _stage.Log.Written += (_, text, _) => log.Add(text);
        var broken = Child(_canvas.Owner).Owner;
        // The two faults are met on different ways: this child throws when the column asks for its
        // width, the other one when its image is drawn.
        broken.Add<ColumnLayout>();
        Child(broken).Owner.Add<Broken>();
        var effect = Child(_canvas.Owner).Owner;
        effect.Add<Image>();
        effect.Add<Broken>();
        var fine = Child(_canvas.Owner);
        fine.Owner.Add<Image>();
        for (var i = 0; i < 3; i++)
        {
            _stage.Frame(0.1);
            // Six vertices are the one quad of the intact image. The image whose effect throws
            // adds none, and neither error stops the frame or is logged again in later rounds.
            Assert.Equal(6, _stage.Ui.Draw().Vertices.Length);
        }
        Assert.Equal(["canvas/child: no size", "canvas/child (Image): no effect"], log);
    }

    private sealed class Broken : Component, ILayoutElement, IMeshEffect
    {
        public LayoutSize LayoutWidth => throw new InvalidOperationException("no size");

        public void Modify(UiMesh mesh) => throw new InvalidOperationException("no effect");
    }

    /// <summary>
    /// With no match the smaller ratio wins: 500 / 1080 = 0.463 is below 1000 / 1920 = 0.521. Zero
    /// follows the width and one the height. A half gives the geometric mean, the root of 0.5 * 1 =
    /// 0.7071.
    /// </summary>
    [Theory]
    [InlineData(null, 1000, 500, 0.4630f)]
    [InlineData(null, 960, 1080, 0.5f)]
    [InlineData(0f, 960, 1080, 0.5f)]
    [InlineData(1f, 960, 1080, 1f)]
    [InlineData(0.5f, 960, 1080, 0.7071f)]
    public void ACanvasScalesWithTheScreen(float? match, int width, int height, float scale)
    {
        _canvas.MatchHeight = match;
        _stage.Screen.Resize(width, height);
        Assert.Equal(scale, _canvas.Scale, 4);
        var area = ((Rect)_canvas.Transform).ScreenArea();
        // Whatever the scale is, the canvas has to cover the whole screen.
        Assert.Equal(new Vector2(width, height), Vector2.Round(area.Max));
        Assert.Equal(Vector2.Zero, Vector2.Round(area.Min));
    }

    [Fact]
    public void ACurveSaysWhatTheCanvasFollowsAtEachProportion()
    {
        // The curve turns width / height into the match. At 1 it gives 0, so the width counts: 960
        // / 1920. At 2 it gives 1, so the height counts: 540 / 1080. The other side would give
        // 0.889 and 0.5625.
        _canvas.MatchByAspect = Curve.Line(1, 0, 2, 1);
        _stage.Screen.Resize(960, 960);
        Assert.Equal(0.5f, _canvas.Scale, 4);
        _stage.Screen.Resize(1080, 540);
        Assert.Equal(0.5f, _canvas.Scale, 4);
    }

    [Fact]
    public void ASafeAreaKeepsAwayFromTheNotch()
    {
        var inner = Child(_canvas.Owner);
        // The component is added before the screen gets its safe area, so it has to follow the
        // later change.
        inner.Owner.Add<SafeArea>();
        var safe = new Area(new Vector2(90, 0), new Vector2(1830, 1060));
        _stage.Screen.Resize(1920, 1080, safe);
        Assert.Equal(safe.Min, Vector2.Round(inner.ScreenArea().Min));
        Assert.Equal(safe.Max, Vector2.Round(inner.ScreenArea().Max));
    }

    [Fact]
    public void MovingThePivotLeavesThePictureWhereItIs()
    {
        var rect = Child(_canvas.Owner);
        // Scale and rotation make the test strict: the shift that makes up for the new pivot has
        // to pass through both, or the corners would jump.
        rect.LocalScale = new Vector3(2, 2, 1);
        rect.LocalEuler = new Vector3(0, 0, 90);
        var before = new Vector3[4];
        rect.Corners(before);
        rect.MovePivot(new Vector2(0, 1));
        var after = new Vector3[4];
        rect.Corners(after);
        for (var i = 0; i < 4; i++)
            Assert.True(Vector3.Distance(before[i], after[i]) < 0.01f, $"{before[i]} {after[i]}");
    }

    [Fact]
    public void ARowSharesItsRoomByPreferenceAndFlexibility()
    {
        var row = Child(_canvas.Owner);
        row.Size = new Vector2(500, 100);
        row.Owner.Add<RowLayout>(layout =>
        {
            layout.Spacing = 10;
            layout.Padding = new Edges(5);
        });
        // Padding and spacing leave 500 - 10 - 10 = 480. The preferred widths take 80 + 100, and
        // the remaining 300 go to the only flexible child, which gets 400. The height is 100 less
        // the padding, 90.
        var narrow = Sized(row, new LayoutSize(50, 80, 0));
        var wide = Sized(row, new LayoutSize(50, 100, 1));
        var hidden = Sized(row, new LayoutSize(50, 100, 1));
        // Neither an inactive child nor an ignored one may take width or add a gap, else the sums
        // below would not come out.
        hidden.Owner.SetActive(false);
        var ignored = Sized(row, new LayoutSize(50, 100, 1));
        ignored.Owner.Get<LayoutElement>()!.Ignored = true;
        _stage.Frame(0.03);

        Assert.Equal((80, 90), (narrow.Size.X, narrow.Size.Y));
        Assert.Equal(400, wide.Size.X);
        // The anchored position is that of the middle, so half of the width and height are taken
        // off to get the upper left corner: 5 + 80 + 10 = 95 from the left and 5 from the top.
        Assert.Equal(new Vector2(95, -5), new Vector2(wide.AnchoredPosition.X - 200, wide.AnchoredPosition.Y + 45));

        // Now 125 are left, between the minimum of 100 and the preferred 180. Both children get
        // the same part of their way from minimum to preferred, 25 / 80: 50 + 30 * 0.3125 = 59.375
        // and 50 + 50 * 0.3125 = 65.625.
        row.Size = new Vector2(145, 100);
        _stage.Frame(0.03);
        Assert.Equal((59.375f, 65.625f), (narrow.Size.X, wide.Size.X));
    }

    [Fact]
    public void AWrappedTextMakesItsColumnHigherAndOnlyThatOneIsArranged()
    {
        var window = Child(_canvas.Owner);
        window.Size = new Vector2(300, 600);
        window.Owner.Add<ColumnLayout>();
        var texts = Enumerable.Range(0, 20).Select(_ =>
        {
            var box = Child(window);
            box.Owner.Add<ColumnLayout>();
            return Child(box).Owner.Add<Text>(text => text.Value = "short");
        }).ToArray();
        _stage.Frame(0.03);
        // The height of one line and the count of arranged layouts are taken before the change, as
        // the asserts compare against them.
        var line = texts[3].Rect.Size.Y;
        var before = _stage.Ui.ArrangedLayouts;

        texts[3].Value = "a text that is much longer than the room which it has here";
        _stage.Frame(0.03);

        Assert.Equal(300, texts[3].Rect.Size.X);
        Assert.True(texts[3].Rect.Size.Y >= 2 * line);
        Assert.Equal(line, texts[4].Rect.Size.Y);
        // Only the column around the changed text and the window that holds it are arranged again.
        // The other nineteen columns must stay untouched.
        Assert.Equal(2, _stage.Ui.ArrangedLayouts - before);
        Assert.True(texts[4].Rect.Position.Y + line <= texts[3].Rect.Position.Y);
    }

    [Fact]
    public void AGridFillsLinesAndAFittedColumnGrowsWithIt()
    {
        var column = Child(_canvas.Owner);
        // The height of 10 is only a start, which the fitter replaces. The width fits three cells:
        // 3 * 100 + 2 * 10 = 320 of 330.
        column.Size = new Vector2(330, 10);
        column.Owner.Add<ColumnLayout>();
        column.Owner.Add<SizeFitter>(fitter => fitter.Height = true);
        var grid = Child(column);
        grid.Owner.Add<GridLayout>(layout =>
        {
            layout.Cell = new Vector2(100, 50);
            layout.Spacing = new Vector2(10, 5);
        });
        var cells = Enumerable.Range(0, 7).Select(_ => Child(grid)).ToArray();
        _stage.Frame(0.03);

        // Seven cells need three lines: 3 * 50 + 2 * 5 = 160. The last one stands first in the
        // third line, with its middle at 2 * 55 + 25 = 135 below the top. With one cell off two
        // lines remain, 105.
        Assert.Equal(160, column.Size.Y);
        Assert.Equal(new Vector2(50, -135), cells[6].AnchoredPosition);
        cells[0].Owner.SetActive(false);
        _stage.Frame(0.03);
        Assert.Equal(105, column.Size.Y);
    }

    [Fact]
    public void ALayoutThatFloatsInAnotherIsArranged()
    {
        var column = Child(_canvas.Owner);
        column.Owner.Add<ColumnLayout>();
        var floating = Child(column);
        floating.Stretch();
        // The column leaves this child alone, yet the child's own row layout must still be
        // arranged.
        floating.Owner.Add<LayoutElement>(element => element.Ignored = true);
        floating.Owner.Add<RowLayout>(layout => layout.Padding = new Edges(20));
        // The item is added while the column is off, so its layout has to be caught up on once the
        // column comes back.
        column.Owner.SetActive(false);
        _stage.Frame(0.03);
        var item = Sized(floating, new LayoutSize(30, 30, 0));
        column.Owner.SetActive(true);
        _stage.Frame(0.03);
        // The middle of the item lies at the padding plus half its width: 20 + 15.
        Assert.Equal((35f, 30f), (item.AnchoredPosition.X, item.Size.X));

        item.Owner.Get<LayoutElement>()!.Width = new LayoutSize(50, 50, 0);
        _stage.Frame(0.03);
        Assert.Equal(50, item.Size.X);
    }

    private Rect Child(Rect parent) => Child(parent.Owner);

    private Rect Child(SceneObject parent) => (Rect)new SceneObject(_stage, "child", parent).Transform;

    /// <summary>
    /// Only the width is given. LayoutSize takes the minimum, the preferred size and the
    /// flexibility, in this order.
    /// </summary>
    private Rect Sized(Rect parent, LayoutSize width)
    {
        var rect = Child(parent);
        rect.Owner.Add<LayoutElement>(element => element.Width = width);
        return rect;
    }
}
