/*
 * Works the node editor as a person would: the tests feed mouse, keys and text into the stage's
 * input, step the window and look at the editor and the scene. The constructor opens the node
 * 'field', makes the window, builds the editor's interface and waits for the first layout. Input
 * and changes take effect when the window steps, so each action is followed by one or more steps
 * before anything is asserted. Nothing here calls Save.
 */
using System.Numerics;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;
using Murvel.Tools.Browsing;
using Murvel.Tools.Editing;

namespace Murvel.Tools.Tests.Editing;

/// <summary>The editor in its window, worked by mouse and keys; this needs a screen, be it a virtual one.</summary>
[Collection("window")]
public sealed class EditorWindowTests : IDisposable
{
    /// <summary>
    /// The folder for screenshots. Without the variable no screenshots are taken and edges aren't
    /// smoothed.
    /// </summary>
    private static readonly string? Pictures = Environment.GetEnvironmentVariable("MURVEL_PICTURES");

    private readonly Stage _stage = new(GameContent.Open());
    private readonly NodeEditor _editor;
    private readonly GameWindow _window;

    public EditorWindowTests()
    {
        _editor = NodeEditor.Open(_stage, _stage.Assets.Content.Folder!, "field", [])!;
        try
        {
            _window = new GameWindow(_stage, new WindowOptions { Width = 1280, Height = 720, Sound = false, SmoothEdges = Pictures is not null });
        }
        catch (NoDisplayException error)
        {
            // Skip throws, so nothing below runs without a window.
            Assert.Skip(error.Message);
        }

        // Taken away before the first step, as the tests feed the input themselves.
        _stage.Input.Reader = null;
        EditorWindow.Create(_stage, _editor);
        UntilShown();
    }

    private Camera Eye => _stage.Rendering.Cameras[0];

    public void Dispose() => _window.Dispose();

    [Fact]
    public void AThingIsDraggedAndTheLayoutFollows()
    {
        var hut = _editor.Root.Owner.Down<ReferenceGenNodeDescrView>().Single(view => view.TargetNode == "surveyors_hut").Owner;
        // The camera has to be in place, and one step done, before Press turns a point of the
        // world into a pixel.
        Eye.Get<SceneViewCamera>()!.Show(hut.Transform.Position, 40);
        _window.Step();
        // Both are noted before the drag, because the hut's position changes with it. The height
        // stays the same, so that the target is on the same level.
        var (from, to) = (hut.Transform.Position, hut.Transform.Position + new Vector3(6, 0, -4));
        Press(from);
        Point(to);
        _stage.Input.Feed(MouseButton.Left, down: false);
        _window.Step();
        Assert.Equal(hut, _editor.Selected);
        // The way leads over screen pixels and back, so the hut lands near the target, here within
        // 0.2.
        Assert.InRange(Vector3.Distance(to, hut.Transform.Position), 0, 0.2f);

        UntilShown();
        if (Pictures is not null)
            _window.TakeScreenshot(Path.Combine(Pictures, "editor.png"));
        _window.Step();
        Hold(Key.LeftControl, Key.Z);
        Assert.Equal(from, _editor.Selected.Transform.Position);
        // Undo brings back the state that is on disk, and that counts as saved.
        Assert.True(_editor.IsSaved);
    }

    [Fact]
    public void ANameThatIsSearchedForIsAddedWhereOneLooks()
    {
        // The search field is found by being the last input field of all canvases; a field added
        // after it would get the text instead.
        var search = _stage.Ui.Canvases.SelectMany(canvas => canvas.Owner.Down<InputField>()).Last();
        search.ActivateInputField();
        _stage.Input.FeedText("prop_windm");
        _window.Step();
        _window.Step();
        Find("prop_windmill").OnSubmit();
        _window.Step();
        _window.Step();
        Assert.Equal("prop_windmill", _editor.Selected.Get<ReferenceGenNodeDescrView>()!.TargetNode);
        // The new node is put where the camera looks, not at the origin.
        Assert.InRange(Vector3.Distance(Eye.Get<SceneViewCamera>()!.Target, _editor.Selected.Transform.Position), 0, 0.2f);

        // Adding a node and deleting it again leaves what is on disk, so the editor counts as
        // saved.
        Find("delete").OnSubmit();
        _window.Step();
        Assert.True(_editor.IsSaved);
    }

    [Fact]
    public void TheLayoutCanBeGoneThroughOnFoot()
    {
        Eye.Get<SceneViewCamera>()!.IsOnFoot = true;
        _window.Step();
        // The walk begins at the origin, with the eye 1.7 above the ground.
        Assert.InRange(Vector3.Distance(new(0, 1.7f, 0), Eye.Transform.Position), 0, 0.05f);

        _stage.Input.Feed(Key.W, down: true);
        // The length includes the eye's height: it starts at 1.7 and passes 1.75 after about 0.42
        // along the ground, since 1.7² + 0.42² is about 1.75².
        for (var frame = 0; frame < 10 && Eye.Transform.Position.Length() < 1.75f; frame++)
            _window.Step(); // They last as long as they take: the whole ten may lead off the level ground.
        _stage.Input.Feed(Key.W, down: false);
        if (Pictures is not null)
            _window.TakeScreenshot(Path.Combine(Pictures, "editor-on-foot.png"));
        _window.Step();
        var way = Eye.Transform.Position;
        // More than 1.71 means about 0.19 or more along the ground, given that the height, checked
        // next, is still 1.7.
        Assert.True(way.Length() > 1.71f);
        Assert.Equal(1.7f, way.Y, 0.01f);
        Eye.Get<SceneViewCamera>()!.IsOnFoot = false;
        _window.Step();
        // Off foot, the camera goes back up to look from above.
        Assert.True(Eye.Transform.Position.Y > 10);
    }

    [Theory]
    [InlineData("field")]
    [InlineData("cave")]
    public void AllThatTheGeneratorKnowsCanBeShown(string node)
    {
        Assert.True(_editor.Open(node, []));
        UntilShown();
        var settings = EditorServices.Of(_stage).GizmosSettings;
        // Changes the settings, lets one frame be drawn and counts its lines. The settings belong
        // to the stage and keep their changes, so the plain count has to be taken first.
        int LinesWith(Action<GizmosSettings> change)
        {
            change(settings);
            _window.Step();
            return _stage.Scenes.Active.Roots.SelectMany(root => root.Down<GizmosView>()).Single().Drawn.Lines.LineCount;
        }

        var few = LinesWith(static _ => { });
        var many = LinesWith(static view =>
        {
            // Goes through the properties by reflection, so a switch added later is turned on here
            // too. GeneratedItems is left as it is.
            foreach (var toggle in typeof(GizmosSettings).GetProperties().Where(static property => property is { CanWrite: true, Name: not nameof(GizmosSettings.GeneratedItems) } && property.PropertyType == typeof(bool)))
                toggle.SetValue(view, true);
            (view.TilesMap, view.TilesMapMC) = (1, 1);
        });
        if (Pictures is not null)
            _window.TakeScreenshot(Path.Combine(Pictures, $"editor-{node}.png"));
        _window.Step();
        Assert.InRange(many, few + 100, int.MaxValue);
    }

    [Fact]
    public void AnotherNodeIsOpenedFromItsFolder()
    {
        // Labels must match to the letter: a closed folder shows "+", its name and its count, and
        // a node within it is indented by four spaces.
        Click("all");
        Click($"+ special ({_editor.Folders["special"].Count()})");
        if (Pictures is not null)
            _window.TakeScreenshot(Path.Combine(Pictures, "editor-all.png"));
        _window.Step();
        Click("    arena");
        UntilShown();
        Assert.Equal(("arena", true), (_editor.Root.Owner.Name, _editor.IsSaved));

        // Two frames pass, so that the buttons a click brings up are there for the next Find.
        void Click(string text)
        {
            Find(text).OnSubmit();
            _window.Step();
            _window.Step();
        }
    }

    /// <summary>
    /// Single throws if no button or more than one bears exactly this text, so a label must be
    /// unique among all canvases.
    /// </summary>
    private Button Find(string text) => _stage.Ui.Canvases.SelectMany(canvas => canvas.Owner.Down<Button>())
        .Single(button => button.Owner.Down<Text>().Exists(label => label.Value == text));

    /// <summary>
    /// Steps until the preview has caught up with the editor. The first step comes before the
    /// question, or a preview still current from before a change might pass for the new one. After
    /// 1000 frames it gives up, and the test fails instead of hanging.
    /// </summary>
    private void UntilShown()
    {
        var preview = EditorServices.Of(_stage).Owner.Down<LayoutPreview>().Single();
        _window.Step();
        for (var i = 0; i < 1000 && !preview.IsCurrent; i++)
            _window.Step();
        Assert.True(preview.IsCurrent);
        _window.Step();
    }

    private void Point(Vector3 ground)
    {
        var pixel = Eye.WorldToScreen(ground);
        _stage.Input.FeedMouse(new Vector2(pixel.X, pixel.Y));
        _window.Step();
    }

    /// <summary>
    /// Leaves the button down, so that Point can drag; the caller has to release it.
    /// </summary>
    private void Press(Vector3 ground)
    {
        Point(ground);
        _stage.Input.Feed(MouseButton.Left, down: true);
        _window.Step();
    }

    /// <summary>
    /// Presses both keys in one frame and releases both in the next, the first key ahead of the
    /// second, so that a modifier is down before the key it modifies.
    /// </summary>
    private void Hold(Key first, Key second)
    {
        foreach (var down in (bool[])[true, false])
        {
            _stage.Input.Feed(first, down);
            _stage.Input.Feed(second, down);
            _window.Step();
        }
    }
}
