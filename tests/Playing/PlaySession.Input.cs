/*
 * Plays keyboard, gamepad and mouse by feeding events into the stage's input and running frames
 * after each, so the game has handled one event before the next comes. Clicks, hovers and drags on
 * a scene object first turn it into a screen point, and fail if a player couldn't reach it there.
 * Keys, buttons and sticks keep their state between calls, so whoever puts one down has to let it
 * go.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Murvel.Client.Interface;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;

namespace Murvel.Playing;

/// <content>The player's hands.</content>
public sealed partial class PlaySession
{
    /// <summary>Presses a key for one frame.</summary>
    public PlaySession Press(Key key) => Down(key).Up(key);

    public PlaySession Down(Key key)
    {
        Stage.Input.Feed(key, down: true);
        return Frames();
    }

    public PlaySession Up(Key key)
    {
        Stage.Input.Feed(key, down: false);
        return Frames();
    }

    public PlaySession Hold(Key key, double seconds) => Down(key).Pass(seconds).Up(key);

    /// <summary>
    /// The compiler fills in the source text of the condition, such as "() =&gt; x &gt; 3", which
    /// goes on to the wait as its description.
    /// </summary>
    public PlaySession HoldUntil(
        Key key, Func<bool> condition, double seconds = 20,
        [CallerArgumentExpression(nameof(condition))] string what = "") =>
        Down(key).Until(condition, seconds, what).Up(key);

    public PlaySession Type(string text)
    {
        Stage.Input.FeedText(text);
        return Frames();
    }

    public PlaySession Press(PadButton button) => Set(button, down: true).Set(button, down: false);

    public PlaySession Set(PadButton button, bool down)
    {
        Stage.Input.Feed(0, button, down);
        return Frames();
    }

    /// <summary>The stick stays there until it is set again.</summary>
    public PlaySession Set(GamepadStick stick, Vector2 value)
    {
        Stage.Input.Feed(0, stick, value);
        return Frames();
    }

    /// <param name="point">Pixels from the lower left.</param>
    public PlaySession MoveMouse(Vector2 point)
    {
        Stage.Input.FeedMouse(point);
        return Frames();
    }

    public PlaySession Set(MouseButton button, bool down)
    {
        Stage.Input.Feed(button, down);
        return Frames();
    }

    /// <summary>
    /// The pointer moves in frames of its own, so it is already over the target when the button
    /// goes down.
    /// </summary>
    public PlaySession Click(Vector2 point, MouseButton button = MouseButton.Left) =>
        MoveMouse(point).Set(button, down: true).Set(button, down: false);

    /// <summary>Clicks with the mouse; fails if the thing is hidden, off the screen or covered.</summary>
    public PlaySession Click(SceneObject thing) => Click(PointAt(thing));

    public PlaySession Click(Component thing) => Click(thing.Owner);

    /// <summary>Clicks the visible thing of that name in the topmost window, or anywhere when none is open.</summary>
    public PlaySession Click(string name) => Click(Find(name));

    /// <summary>
    /// The second press doesn't look for the thing again: it lands on the same point, even if the
    /// first click moved or covered it.
    /// </summary>
    public PlaySession DoubleClick(SceneObject thing) => Click(thing).Set(MouseButton.Left, down: true).Set(MouseButton.Left, down: false);

    public PlaySession Hover(SceneObject thing) => MoveMouse(PointAt(thing));

    /// <param name="release">Off to stop with the button still down.</param>
    public PlaySession Drag(Vector2 from, Vector2 to, bool release = true)
    {
        const int steps = 6;
        MoveMouse(from).Set(MouseButton.Left, down: true);
        // The mouse is already at the start, so steps count from 1: from x = 0 to 60 it stops at
        // 10, 20 and so on to 60. Without the cast, whole-number division would give 0 until the
        // last step.
        for (var step = 1; step <= steps; step++)
            MoveMouse(Vector2.Lerp(from, to, (float)step / steps));
        return release ? Set(MouseButton.Left, down: false) : this;
    }

    /// <summary>
    /// Only the start has to be reachable; the goal may be covered. Both points are taken before
    /// the button goes down.
    /// </summary>
    public PlaySession Drag(SceneObject from, SceneObject to, bool release = true) => Drag(PointAt(from), CenterOf(to), release);

    private static Vector2 CenterOf(SceneObject thing) => ((Rect)thing.Transform).ScreenArea().Center;

    /// <summary>Whether its middle is on the screen, with nothing else over it.</summary>
    public bool CanPointAt(SceneObject thing) => CanPointAt(thing, out _, out _);

    private bool CanPointAt(SceneObject thing, out Vector2 point, out SceneObject? hit)
    {
        Game.Scope.Enter();
        // Pending layout changes are applied first, or the centre and the hit could be those of an
        // earlier layout.
        Stage.Ui.RebuildAll();
        point = CenterOf(thing);
        hit = thing.ActiveInTree ? Stage.Ui.HitAll(point).FirstOrDefault() : null;
        var isOnScreen = new Area(Vector2.Zero, new Vector2(Stage.Screen.Width, Stage.Screen.Height)).Contains(point);
        // A label inside a button counts as the button, and the other way round. An inactive thing
        // has no hit, so it fails.
        return isOnScreen && hit is not null && (hit.IsWithin(thing) || thing.IsWithin(hit));
    }

    private Vector2 PointAt(SceneObject thing) =>
        CanPointAt(thing, out var point, out var hit)
            ? point
            : throw Failure($"The mouse can't reach {thing.Path} at {point}; there is {hit?.Path ?? "nothing"} in a window that says: {Read(TopWindow)}");
}
