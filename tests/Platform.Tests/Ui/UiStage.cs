/*
 * Drives a real Stage from tests without a window loop: every input helper feeds the stage and
 * then runs a frame, so its effect can be checked as soon as the call returns. Log gathers what
 * the stage writes once the constructor has subscribed.
 */
using System.Numerics;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;

namespace Murvel.Platform.Tests.Ui;

/// <summary>A stage of 1920 by 1080 pixels with a canvas, and fingers that touch it.</summary>
public sealed class UiStage
{
    public UiStage()
    {
        Stage.Screen.Resize(1920, 1080);
        Canvas = Canvas.Create(Stage, "canvas");
        Stage.Log.Written += (_, text, _) => Log.Add(text);
    }

    public Stage Stage { get; } = new();

    public Canvas Canvas { get; }

    public List<string> Log { get; } = [];

    /// <summary>An area that can be hit, its lower left corner at a pixel.</summary>
    public SceneObject Box(float x, float y, float width, float height, SceneObject? parent = null)
    {
        var box = new SceneObject(Stage, "box", parent ?? Canvas.Owner);
        var rect = (Rect)box.Transform;
        // With the pivot at zero, the position set below means the lower left corner, not some
        // point inside the box.
        rect.Pivot = Vector2.Zero;
        rect.SizeDelta = new Vector2(width, height);
        rect.Position = new Vector3(x, y, 0);
        box.Add<Image>();
        return box;
    }

    public void Frame() => Stage.Frame(1 / 30.0);

    public void Touch(int finger, TouchPhase phase, float x, float y)
    {
        Stage.Input.Feed(finger, phase, new Vector2(x, y));
        Frame();
    }

    public void Tap(float x, float y)
    {
        // Began and Ended get a frame each, so the stage sees a finger down before it is lifted.
        Touch(0, TouchPhase.Began, x, y);
        Touch(0, TouchPhase.Ended, x, y);
    }

    public void Press(Key key)
    {
        Stage.Input.Feed(key, true);
        Frame();
        Stage.Input.Feed(key, false);
        Frame();
    }

    public void Type(string text)
    {
        Stage.Input.FeedText(text);
        Frame();
    }
}
