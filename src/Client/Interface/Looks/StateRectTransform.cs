/*
 * Carries the layout of a rectangle for one UI state. `Apply` writes the given values to the
 * target and `Take` reads the target's present ones, so the same object can restore what it has
 * taken. A null property means that the value is not part of the state, and the rectangle keeps
 * its own.
 */
using System.Numerics;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Places a rectangle by state.</summary>
public sealed class StateRectTransform : StateElement<Rect, StateRectTransformInfo>;

/// <summary>What a template leaves out stays as it is.</summary>
public sealed class StateRectTransformInfo : StateInfo<Rect>
{
    /// <summary>From the parent's pivot; <see cref="AnchoredPosition"/> counts if both are given.</summary>
    public Vector3? LocalPosition { get; set; }

    public Vector2? AnchorMin { get; set; }

    public Vector2? AnchorMax { get; set; }

    public Vector2? AnchoredPosition { get; set; }

    public Vector2? SizeDelta { get; set; }

    public Vector2? Pivot { get; set; }

    /// <summary>In degrees.</summary>
    public Vector3? LocalRotation { get; set; }

    public Vector3? LocalScale { get; set; }

    public override void Apply(Rect target)
    {
        target.LocalPosition = LocalPosition ?? target.LocalPosition;
        target.AnchorMin = AnchorMin ?? target.AnchorMin;
        target.AnchorMax = AnchorMax ?? target.AnchorMax;
        // Written after the local position, so that it wins when both are given. When it is null,
        // the rectangle's own value is read back here, after the lines above have taken effect.
        target.AnchoredPosition = AnchoredPosition ?? target.AnchoredPosition;
        target.SizeDelta = SizeDelta ?? target.SizeDelta;
        target.Pivot = Pivot ?? target.Pivot;
        target.LocalEuler = LocalRotation ?? target.LocalEuler;
        target.LocalScale = LocalScale ?? target.LocalScale;
    }

    /// <summary>
    /// Fills all eight properties, so a later `Apply` sets everything, not just what a template
    /// named.
    /// </summary>
    public override void Take(Rect target)
    {
        (LocalPosition, AnchorMin, AnchorMax, AnchoredPosition) =
            (target.LocalPosition, target.AnchorMin, target.AnchorMax, target.AnchoredPosition);
        (SizeDelta, Pivot, LocalRotation, LocalScale) = (target.SizeDelta, target.Pivot, target.LocalEuler, target.LocalScale);
    }
}
