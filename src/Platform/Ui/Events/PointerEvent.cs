using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>What a finger or the mouse does to the interface. One object serves from the press to the release.</summary>
public sealed class PointerEvent
{
    /// <summary>Seconds between the two presses of a double click.</summary>
    public const double DoubleClickTime = 0.25;

    /// <summary>The finger, see <see cref="Input.Touch"/>.</summary>
    public int Id { get; init; }

    /// <summary>Screen pixels from the lower left.</summary>
    public Vector2 Position { get; set; }

    /// <summary>Movement since the last frame, in pixels.</summary>
    public Vector2 Delta { get; set; }

    public Vector2 PressPosition { get; set; }

    /// <summary>When it was pressed, in seconds of real time.</summary>
    public double ClickTime { get; set; }

    /// <summary>It is the second click of a pair on the same object. Known from its release on.</summary>
    public bool IsDoubleClick { get; internal set; }

    /// <summary>Notches of the mouse wheel.</summary>
    public Vector2 Scroll { get; set; }

    /// <summary>The foremost object under it.</summary>
    public SceneObject? Hit { get; set; }

    /// <summary>The object that received the press.</summary>
    public SceneObject? Pressed { get; set; }

    /// <summary>The object that is dragged, from the begin of the drag until after its end.</summary>
    public SceneObject? Dragged { get; set; }

    internal SceneObject? ClickTarget { get; set; }

    internal SceneObject? DragTarget { get; set; }

    internal List<SceneObject> Entered { get; } = [];
}
