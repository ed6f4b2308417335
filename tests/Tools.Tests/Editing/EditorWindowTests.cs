using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Tools.Browsing;
using Murvel.Tools.Editing;

namespace Murvel.Tools.Tests.Editing;

/// <summary>The editor in its window; this needs a screen, be it a virtual one.</summary>
[Collection("window")]
public sealed class EditorWindowTests
{
    private static readonly string? Pictures = Environment.GetEnvironmentVariable("MURVEL_PICTURES");

    [Fact]
    public void AValleyIsShown()
    {
        var stage = new Stage(GameContent.Open());
        var editor = NodeEditor.Open(stage, stage.Assets.Content.Folder!, "field", [])!;
        using var window = new GameWindow(stage, new WindowOptions { Width = 1600, Height = 900, Sound = false, SmoothEdges = true });
        EditorWindow.Create(stage, editor);
        var preview = EditorServices.Of(stage).Owner.Down<LayoutPreview>().Single();
        for (var i = 0; i < 600 && !preview.IsCurrent; i++)
            window.Step();
        for (var i = 0; i < 3; i++)
            window.Step();
        window.TakeScreenshot(Path.Combine(Pictures!, "editor.png"));
        window.Step();
    }
}
