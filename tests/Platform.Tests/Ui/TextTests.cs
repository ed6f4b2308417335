/*
 * Checks how texts are parsed, broken into lines, translated and turned into vertices. Most tests
 * make a text on the canvas, change its properties and read its lines, sizes or the draw list
 * right away, without running a frame in between. A drawn letter or inline sprite is a quad of six
 * vertices, so counts and indices into the vertices are multiples of six. Translation, inline
 * sprites and fonts belong to the stage's Ui, which each test gets anew.
 */
using System.Numerics;
using System.Text;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Platform.Tests.Ui;

public sealed class TextTests
{
    private readonly UiStage _ui = new();

    /// <summary>
    /// Spaces draw nothing, so "1 &lt; 2 &gt; 0 &lt;unknown&gt;" gives 5 signs plus the 9 of the
    /// unknown tag. A colour that can't be read leaves its tag as text too: 16 signs and the x.
    /// </summary>
    [Theory]
    [InlineData("plain", 5)]
    [InlineData("a <b>bold</b> <color=#ff0000>red</color> <#00ff00>c</color> <size=150%>d</size>", 10)]
    [InlineData("1 < 2 > 0 <unknown>", 14)]
    [InlineData("<noparse><b></noparse><b></b>", 3)]
    [InlineData("<color=#nothing>x", 17)]
    [InlineData("line<br>next", 8)]
    public void TagsAreLeftOutAndWhatIsNoTagIsText(string value, int letters)
    {
        Make(value);
        Assert.Equal(letters, _ui.Stage.Ui.Draw().Vertices.Length / 6);
    }

    [Fact]
    public void LinesBreakAtSpacesAndKeepTheirDistance()
    {
        var text = Make("one two three four five six seven eight");
        var single = text.PreferredSize;
        // The room is two fifths of the whole width, so the text needs three lines.
        text.Rect.Size = new Vector2(single.X / 2.5f, 400);

        Assert.Equal(3, text.Lines.Count);
        Assert.All(text.Lines, line => Assert.True(line.Width <= text.Rect.Size.X));
        var step = text.Lines[0].Baseline - text.Lines[1].Baseline;
        Assert.Equal(step, text.Lines[1].Baseline - text.Lines[2].Baseline, 3);
        // Line spacing is a percentage of the font size, so 50 adds half of it.
        text.LineSpacing = 50;
        Assert.Equal(step + text.Size / 2, text.Lines[0].Baseline - text.Lines[1].Baseline, 3);
        text.Wrap = false;
        Assert.Single(text.Lines);

        text.Wrap = true;
        // A word wider than the room is broken inside. The lower bound of 1 also rules out empty
        // lines.
        text.Value = "i WWWWWWWWWWWWWWWWWWWW";
        text.Rect.Size = new Vector2(150, 400);
        Assert.All(text.Lines, line => Assert.InRange(line.Width, 1, 150));
    }

    [Fact]
    public void WhatIsALittleTooLongIsWrittenSmallerInPlaceOfBreaking()
    {
        var text = Make("Weathervane");
        var whole = text.PreferredSize;
        text.Value = "Weathervane Lance";
        // The room is a tenth too narrow for the first word. It is written smaller to stay whole,
        // and the second word goes into the next line.
        text.Rect.Size = new Vector2(whole.X * 0.9f, 400);
        Assert.Equal(2, text.Lines.Count);
        Assert.InRange(text.Lines[0].Width, whole.X * 0.85f, whole.X * 0.9f + 0.1f);

        // At half the width shrinking is no longer enough and the word is broken. With the full
        // width below, it returns to its normal size.
        text.Rect.Size = new Vector2(whole.X * 0.5f, 400);
        Assert.True(text.Lines.Count > 2);
        text.Rect.Size = whole;
        Assert.Equal(whole.X, text.Lines[0].Width, 0.2f);

        // With Shrinks the whole text is made smaller to stay in one line, and it should nearly
        // fill the room.
        text.Shrinks = true;
        text.Rect.Size = new Vector2(text.PreferredSize.X * 0.9f, 400);
        Assert.InRange(Assert.Single(text.Lines).Width, text.Rect.Size.X * 0.95f, text.Rect.Size.X + 0.1f);
    }

    [Fact]
    public void ALongTextIsShownPageByPage()
    {
        var text = Make("a<br>b<br>c<br>d<br>e");
        // Two and a half lines of room hold two whole ones, so five lines make three pages.
        text.Rect.Size = new Vector2(100, text.Font.LineHeight * text.Size * 2.5f);
        Assert.Equal(3, text.PageCount);
        // The query is lazy, so each page is set and drawn just when the assert asks for its
        // number.
        var letters = Enumerable.Range(0, 5).Select(page =>
        {
            text.Page = page;
            return _ui.Stage.Ui.Draw().Vertices.Length / 6;
        });
        // Page 0 shows the whole text, and a page past the last one shows the last.
        Assert.Equal([5, 2, 2, 1, 1], letters);
    }

    [Fact]
    public void RightToLeftTextRunsFromTheRight()
    {
        var text = Make("abc");
        text.Align = Alignment.UpperLeft;
        text.RightToLeft = true;
        var letters = _ui.Stage.Ui.Draw().Vertices;
        // Steps of six lead from letter to letter, so the first letter has to stand furthest
        // right.
        Assert.True(letters[0].Position.X > letters[6].Position.X && letters[6].Position.X > letters[12].Position.X);
        // Although it is aligned to the left, the text starts at the right edge of its rectangle.
        Assert.InRange(letters[2].Position.X, text.Rect.ScreenArea().Max.X - 4, text.Rect.ScreenArea().Max.X);
    }

    [Fact]
    public void TermsFollowTheLanguageUntilSomethingElseIsWritten()
    {
        var ui = _ui.Stage.Ui;
        ui.Translate = static term => new Translation(term + " in English");
        var text = Make("");
        text.Term = "yes";
        var copy = text.Owner.Copy(text.Owner.Parent).Get<Text>()!;
        // An inactive copy must follow the language as well.
        copy.Owner.SetActive(false);
        var written = text.Owner.Copy(text.Owner.Parent).Get<Text>()!;
        // Writing a value drops the term, so this copy keeps its text and direction when the
        // language changes.
        written.Value = "maybe";

        ui.Translate = static term => new Translation(term + " in Arabic", RightToLeft: true);
        // Copied after the language changed but before Retranslate, so it still has to catch up.
        var late = text.Owner.Copy(text.Owner.Parent).Get<Text>()!;
        ui.Retranslate();
        Assert.All((Text[])[text, copy, late], shown => Assert.Equal(("yes in Arabic", true), (shown.Value, shown.RightToLeft)));
        Assert.Equal(("maybe", null, false), (written.Value, written.Term, written.RightToLeft));
    }

    [Fact]
    public void ColoursGradientsAndSpritesReachTheDrawList()
    {
        var sprite = new Sprite(new Texture(8, 8));
        // The lookup is set before the text that names the sprite is made.
        _ui.Stage.Ui.FindInlineSprite = name => name == "coin" ? sprite : null;
        var text = Make("a<color=#ff0000>b</color><sprite name=\"coin\">");
        text.UseGradient = true;
        text.Gradient = new CornerColors(Color.White, Color.Black);

        var list = _ui.Stage.Ui.Draw();
        // Both letters share one command. The sprite has another texture and needs its own.
        Assert.Equal([12, 6], list.Commands.Select(command => command.VertexCount));
        Assert.Same(sprite.Texture, list.Commands[1].Texture);
        // Vertex 0 lies at the bottom of the letter and vertex 1 at the top, so the gradient runs
        // from white down to black.
        Assert.Equal(Color.Black.Packed, list.Vertices[0].Color);
        Assert.Equal(Color.White.Packed, list.Vertices[1].Color);
        // Vertex 7 is the upper left one of the b, where white times the red of the tag leaves
        // red. Packed colours hold alpha in the highest byte and red in the lowest.
        Assert.Equal(0xff0000ff, list.Vertices[7].Color);
        // Letters start on whole pixels.
        Assert.Equal(new Vector2(MathF.Round(list.Vertices[0].Position.X), MathF.Round(list.Vertices[0].Position.Y)), list.Vertices[0].Position);
    }

    [Fact]
    public void AFontShowsWhatItsFallbacksHave()
    {
        var fonts = _ui.Stage.Ui.Fonts;
        Assert.True(fonts.Regular.Has('Ж') && fonts.Regular.Has('Ω'));
        Assert.False(fonts.Regular.Has('\ufe8e'));
        Assert.False(fonts.Regular.CanShow(0x10fffd));

        var text = Make("x");
        var version = text.PreferredSize;
        // Taking the fallbacks away must not change a letter that the font has itself.
        fonts.Regular.Fallbacks = [];
        Assert.Equal(version, text.PreferredSize);
        Assert.Empty(_ui.Log);
    }

    [Fact]
    public void AChangingNumberMakesNoGarbage()
    {
        var row = _ui.Box(0, 0, 500, 50);
        // The row makes a new number pass through the layout as well as the text.
        row.Add<RowLayout>();
        var text = _ui.Box(0, 0, 10, 10, row);
        text.Get<Image>()!.Enabled = false;
        var number = new SceneObject(_ui.Stage, "number", row).Add<Text>();
        var builder = new StringBuilder();
        // The first rounds let buffers grow and code be compiled, so that only the steady state is
        // measured below.
        for (var i = 0; i < 200; i++)
            Show(i);

        Assert.Equal(0, Garbage.Of(() =>
        {
            for (var i = 100; i < 200; i++)
                Show(i);
        }));
        Assert.Equal("1199", number.Value);

        void Show(int value)
        {
            // Adding 1000 keeps the number at four digits, and the one builder is used again, so
            // no string has to be made for a new value.
            builder.Clear().Append(1000 + value);
            number.SetText(builder);
            _ui.Stage.Ui.RebuildAll();
            _ui.Stage.Ui.Draw();
        }
    }

    /// <summary>
    /// The rectangle is wide enough to keep the short texts in one line. Tests about breaking set a
    /// narrower size afterwards.
    /// </summary>
    private Text Make(string value)
    {
        var holder = new SceneObject(_ui.Stage, "text", _ui.Canvas.Owner);
        var text = holder.Add<Text>(made => made.Value = value);
        text.Rect.Size = new Vector2(2000, 100);
        return text;
    }
}
