/*
 * Fades a target through its CanvasGroup's alpha; the value fills all four vector components, but
 * only X is written back.
 */
using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>Changes the alpha of an object with all below it.</summary>
public sealed class FadeTrack : UiTrack
{
    public float? From { get; set; }

    public float To { get; set; } = 1;

    internal override Vector4? First => From is { } from ? new Vector4(from) : null;

    internal override Vector4 Last => new(To);

    internal override Vector4 Read(SceneObject target) => new(GroupOf(target).Alpha);

    internal override void Write(SceneObject target, Vector4 value) => GroupOf(target).Alpha = value.X;

    /// <summary>
    /// Read comes through here too, so binding a clip already adds a missing group, which starts at
    /// alpha 1.
    /// </summary>
    private static CanvasGroup GroupOf(SceneObject target) => target.Get<CanvasGroup>() ?? target.Add<CanvasGroup>();
}
