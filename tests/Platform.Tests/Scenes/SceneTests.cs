/*
 * Loads, activates and unloads scenes on one stage that reads from a temporary content folder. A
 * load or unload only starts an operation, and frames of the stage carry it forward, so the tests
 * push each one through Finish, which also checks that it ended with full progress. Folder, stage
 * and log are made anew for each test, since xunit creates an instance per test.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Scenes;
using Murvel.Platform.Tests.Templates;

namespace Murvel.Platform.Tests.Scenes;

public sealed class SceneTests : IDisposable
{
    private readonly TemplateFolder _content = new(
        ("scenes/Menu", """<Object name="MenuRoot"/>"""),
        ("scenes/Forest", """<Object name="ForestRoot"><Object name="Tree"/></Object>"""));

    public void Dispose() => _content.Dispose();

    [Fact]
    public void AdditiveScenesComeAndGoByThemselves()
    {
        var stage = _content.Stage;
        var own = new SceneObject(stage, "own");
        var load = Finish(stage.Scenes.Load("Forest", SceneMode.Additive));
        Assert.Equal("ForestRoot", Assert.Single(load.Scene!.Roots).Name);
        Assert.Same(load.Scene, stage.Objects.Find("Tree")!.Scene);

        Assert.True(stage.Scenes.SetActive("Forest"));
        // Made while Forest is active, guest belongs to that scene and goes with it; own was made
        // before the load and stays.
        var guest = new SceneObject(stage, "guest");
        var kept = new SceneObject(stage, "kept", load.Scene.Roots.First());
        // Its parent is a root of Forest, so without Keep it would go down with that root in the
        // unload.
        stage.Scenes.Keep(kept);

        Finish(stage.Scenes.Unload("Forest"));
        Assert.False(load.Scene.IsLoaded);
        Assert.Null(stage.Objects.Find("ForestRoot"));
        Assert.False(guest.Alive());
        Assert.True(own.Alive() && kept.Alive());
        Assert.NotSame(load.Scene, stage.Scenes.Active);
    }

    [Fact]
    public void ASingleSceneReplacesTheOthersOnceItIsThere()
    {
        var stage = _content.Stage;
        Finish(stage.Scenes.Load("Menu", SceneMode.Single));
        var load = stage.Scenes.Load("Forest", SceneMode.Single);
        stage.Frame(0.1);
        // One frame must leave the load unfinished, and the old scene has to stay in place
        // meanwhile.
        Assert.False(load.IsDone);
        Assert.InRange(load.Progress, 0.01f, 0.99f);
        Assert.NotNull(stage.Objects.Find("MenuRoot"));

        Finish(load);
        Assert.Null(stage.Objects.Find("MenuRoot"));
        Assert.Same(load.Scene, stage.Scenes.Active);
        Assert.Equal(["Forest"], stage.Scenes.Loaded.Select(scene => scene.Name));
    }

    [Fact]
    public void AMissingSceneEndsWithNothingAndChangesNothing()
    {
        Finish(_content.Stage.Scenes.Load("Menu", SceneMode.Single));
        var load = Finish(_content.Stage.Scenes.Load("Forrest", SceneMode.Single));
        Assert.Null(load.Scene);
        Assert.NotNull(_content.Stage.Objects.Find("MenuRoot"));
        // The failed load still counts as done with progress 1, and logs just this line.
        Assert.Equal(["no template 'scenes/Forrest'; did you mean 'scenes/Forest'?"], _content.Log);
    }

    private SceneOperation Finish(SceneOperation operation)
    {
        // At most ten frames, so an operation that never ends fails the assert instead of looping
        // for ever.
        for (var i = 0; i < 10 && !operation.IsDone; i++)
            _content.Stage.Frame(0.1);
        Assert.True(operation.IsDone);
        Assert.Equal(1, operation.Progress);
        return operation;
    }
}
