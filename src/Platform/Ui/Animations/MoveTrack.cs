using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>Moves an object; both ends count from where it was when the clip was first played.</summary>
public sealed class MoveTrack : UiTrack
{
    public Vector2? From { get; set; }

    public Vector2 To { get; set; }

    internal override Vector4? First => From is { } from ? new Vector4(from, 0, 0) : null;

    internal override Vector4 Last => new(To, 0, 0);

    internal override (Vector4 From, Vector4 To) Ends(Vector4 before) => (before + (First ?? default), before + Last);

    internal override Vector4 Read(SceneObject target) => new(((Rect)target.Transform).AnchoredPosition, 0, 0);

    internal override void Write(SceneObject target, Vector4 value) =>
        ((Rect)target.Transform).AnchoredPosition = new Vector2(value.X, value.Y);
}
