/*
 * Loads small XML templates through a TemplateFolder and checks how a shared theme shapes the
 * objects they make. The tests put the same theme beside one template, then read either the built
 * components or the log. The first covers names that resolve, the second names that don't, and the
 * third a Modal whose parts end up in the fields of a Question component. An empty log is part of
 * the two passing cases, since a name that can't be resolved is reported there.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Tests.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Platform.Tests.Ui;

public sealed class ThemeTests
{
    /// <summary>
    /// An entry without a style attribute serves elements that name no style: the plain text takes
    /// size 20 and ink from it. Colours, spaces and animators are referred to by name, so renaming
    /// one here changes what the tests below expect.
    /// </summary>
    private const string Theme = """
        <Theme>
          <Colors ink="#102030" good="#00ff00"/>
          <Spaces s="8" m="16"/>
          <Styles>
            <Text size="20" color="ink"/>
            <Text style="title" size="40" bold="true"/>
            <Button padding="m s" animator="pulse"/>
          </Styles>
          <Animators>
            <Animator name="pulse"><clips><UiClip name="on"><tracks><ScaleTrack to="1.1"/></tracks></UiClip></clips></Animator>
          </Animators>
        </Theme>
        """;

    [Fact]
    public void StylesFillInWhatAnElementDoesNotSay()
    {
        using var content = new TemplateFolder(("../theme", Theme), ("Window", """
            <Column gap="s" padding="m s" align="center">
              <Text name="plain" text="a"/>
              <Text name="title" style="title" text="b" color="good/50"/>
              <Button name="button" text="OK" height="56"/>
            </Column>
            """));
        var window = content.Make("Window");

        Assert.Empty(content.Log);
        var (plain, title) = (window.Find("plain")!.Get<Text>()!, window.Find("title")!.Get<Text>()!);
        Assert.Equal((20, Color.Parse("#102030")), (plain.Size, plain.Color));
        // The colour comes from the element, where "good/50" is #00ff00 at 50 percent, hence an
        // alpha of 0.5; size and bold font come from the title style.
        Assert.Equal((40, new Color(0, 1, 0, 0.5f)), (title.Size, title.Color));
        Assert.Same(content.Stage.Ui.Fonts.Bold, title.Font);
        // With s = 8 and m = 16, the padding "m s" gives the first two edges 16 and the last two
        // 8.
        Assert.Equal((8, new Edges(16, 16, 8, 8)), (window.Get<ColumnLayout>()!.Spacing, window.Get<ColumnLayout>()!.Padding));
        Assert.Equal("on", Assert.Single(window.Find("button")!.Get<UiAnimator>()!.Clips).Name);
    }

    [Fact]
    public void UnknownNamesAreReportedWithTheirPlace()
    {
        using var content = new TemplateFolder(("../theme", Theme), ("Window", """
            <Column gap="n">
              <Text style="titel"/>
              <Text color="god"/>
              <Button align="centre" animator="puls"/>
            </Column>
            """));
        content.Make("Window");

        // The order counts as well as the text: for the button, the animator is reported before
        // align, although it stands later in the line. Places are line and column of the
        // attribute, both counted from 1. One log entry may hold several lines, so entries are
        // split before comparing.
        Assert.Equal(
            [
                "content/templates/Window.xml(1,9): error: gap: 'n' is neither a number nor a distance; did you mean 's'?",
                "content/templates/Window.xml(2,9): error: no style 'titel' for <Text>; did you mean 'title'?",
                "content/templates/Window.xml(3,9): error: color: 'god' is no colour; did you mean 'good'?",
                "content/templates/Window.xml(4,26): error: no animator 'puls'; did you mean 'pulse'?",
                "content/templates/Window.xml(4,11): error: align: 'centre' is none of left, center, right, top, middle, bottom",
            ],
            content.Log.SelectMany(text => text.Split('\n')));
    }

    [Fact]
    public void APopUpGivesItsViewTheBackgroundTheGroupAndTheAnimation()
    {
        using var content = new TemplateFolder(("../theme", Theme), ("Question", """
            <Modal view="Question" size="600 0" animator="pulse">
              <Text text="Really?"/>
              <Button id="yes" text="Yes"/>
            </Modal>
            """));
        var canvas = Canvas.Create(content.Stage, "canvas");
        var question = content.Stage.Assets.Load<SceneObject>("Question")!.Copy(canvas.Owner).Get<Question>()!;
        content.Stage.Frame(0.03);

        Assert.Empty(content.Log);
        Assert.Equal("on", question.Animation.Clips[0].Name);
        Assert.Equal("root", question.Background.Owner.Parent!.Name);
        Assert.Equal(question.Owner, question.Group.Owner);
        Assert.Equal(content.Stage.Screen.Size.X, question.Background.Owner.Get<Image>()!.Rect.ScreenArea().Size.X, 1);
        var panel = (Rect)question.Yes.Owner.Parent!.Transform;
        Assert.Equal(600, panel.Size.X);
        // The template gives a height of 0, yet the panel must come out between 40 and 120, so its
        // height has to follow from its contents.
        Assert.InRange(panel.Size.Y, 40, 120);
    }
}

/// <summary>
/// Named by the view attribute of the Modal above. No code here assigns the fields; the test reads
/// through the properties what loading the template has put in them.
/// </summary>
public sealed class Question : Component
{
    [Authored] private CanvasGroup _canvasGroup;
    [Authored] private Button _backgroundButton;
    [Authored] private Button _yes;
    [Authored] private UiAnimator _dialogAnimation;

    public CanvasGroup Group => _canvasGroup;

    public Button Background => _backgroundButton;

    public Button Yes => _yes;

    public UiAnimator Animation => _dialogAnimation;
}
