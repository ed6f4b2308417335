using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Ui;

/// <summary>One value of one object that a clip changes.</summary>
[Authored]
public abstract class UiTrack
{
    /// <summary>Name of the object, at or below the animator's own; none is that one itself.</summary>
    public string? Part { get; set; }

    /// <summary>Seconds into the clip at which it begins.</summary>
    public float Start { get; set; }

    /// <summary>Seconds that it takes.</summary>
    public float Time { get; set; } = 0.2f;

    public Ease Ease { get; set; }

    /// <summary>Null begins with what the object had when the clip was first played.</summary>
    internal abstract Vector4? First { get; }

    internal abstract Vector4 Last { get; }

    /// <summary>Both ends for an object that had this value when the clip was first played.</summary>
    internal virtual (Vector4 From, Vector4 To) Ends(Vector4 before) => (First ?? before, Last);

    internal abstract Vector4 Read(SceneObject target);

    internal abstract void Write(SceneObject target, Vector4 value);

    internal float At(float time) => Ease.At(Time <= 0 ? (time >= Start ? 1 : 0) : Math.Clamp((time - Start) / Time, 0, 1));
}
