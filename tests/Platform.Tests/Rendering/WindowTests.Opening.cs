/*
 * Checks OpeningWindow, which runs a game's setup on a thread of its own while the window opens.
 * Open takes the setup as a callback and returns the window once the stage is no longer hurried;
 * HurryEnd brings that about from within the stage. The tests cover drawing during the setup, a
 * setup that throws, and the graphics card remembered from the last start. Each one closes the
 * constructor's window first and works with its own stage.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Tests.Rendering;

/// <content>A game that is set up while its window opens.</content>
public sealed partial class WindowTests
{
    private static readonly WindowOptions Small = new() { Width = 200, Height = 100, SmoothEdges = false, Sound = false };

    [Fact]
    public void TheStageRunsOnItsOwnThreadUntilItIsNoLongerHurried()
    {
        _window!.Dispose();
        var stage = new Stage();
        var (picture, target, threads) = (new Texture(1, 1), new RenderTexture(4, 4), new List<int>());
        using var window = new OpeningWindow(stage).Open(Small, () =>
        {
            threads.Add(Environment.CurrentManagedThreadId);
            stage.Time.IsHurried = true;
            // The camera is disabled, so it draws only through the explicit Render.
            new SceneObject(stage, "Camera")
                .Add<Camera>(camera => (camera.Target, camera.Clear, camera.Background, camera.Enabled) = (target, CameraClear.Color, Color.Parse("#ff0000"), false))
                .Render();
            picture = stage.Rendering.Read(target); // Only the window's thread can do that.
            new SceneObject(stage, "End").Add<HurryEnd>();
        });

        // The picture began as a single pixel, so reading (2, 2) also proves that the setup
        // replaced it with the 4 by 4 target.
        Assert.Equal("#ff0000ff", picture[2, 2].ToString());
        Assert.DoesNotContain(Environment.CurrentManagedThreadId, threads);
        Assert.Same(window, stage.Display);
        Assert.Equal((200, 100, false), (stage.Screen.Width, stage.Screen.Height, stage.Time.IsHurried));
        window.Step();
    }

    [Fact]
    public void AGameThatCannotBeSetUpClosesItsWindow()
    {
        _window!.Dispose();
        var stage = new Stage();
        Assert.Throws<InvalidDataException>(() => new OpeningWindow(stage).Open(Small, static () => throw new InvalidDataException()));
        Assert.Null(stage.Display);
        // A second window on the same stage shows that the failed one has let go of it.
        new GameWindow(stage, Small).Dispose();
    }

    [Fact]
    public void TheCardOfTheLastStartStandsInUntilTheWindowIsOpen()
    {
        _window!.Dispose();
        var stage = new Stage();
        stage.Preferences.Set("graphics_card", "Sold card\nSomebody\n3.3");
        var opening = new OpeningWindow(stage);
        var told = new List<object>();
        using var window = opening.Open(Small, () =>
        {
            // The elements are evaluated from left to right, and the order matters: the remembered
            // name is read first, the first ConfirmCard finds another card and returns false,
            // after which Card is the real one and the second call returns true.
            told.AddRange([opening.Card.Name, opening.ConfirmCard(), opening.Card, opening.ConfirmCard()]);
            stage.Time.IsHurried = true;
            new SceneObject(stage, "End").Add<HurryEnd>();
        });

        Assert.Equal(["Sold card", false, window.Card, true], told);
        Assert.StartsWith(window.Card.Name, stage.Preferences.GetString("graphics_card"));
    }

    private sealed class HurryEnd : Component
    {
        private int _frames;

        /// <summary>
        /// Updates 1 to 4 keep the stage hurried, the fifth ends it.
        /// </summary>
        protected override void OnUpdate() => Stage.Time.IsHurried = ++_frames < 5;
    }
}
