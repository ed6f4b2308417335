using System.Numerics;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>Calls a method of the object's components when the clip gets to its start.</summary>
public sealed class CallTrack : UiTrack
{
    private bool _isCalled;

    public string Method { get; set; } = "";

    /// <summary>For methods that take one.</summary>
    public string Text { get; set; } = "";

    /// <inheritdoc cref="Text"/>
    public int Number { get; set; }

    /// <inheritdoc cref="Text"/>
    public float Value { get; set; }

    internal override Vector4? First => Vector4.Zero;

    internal override Vector4 Last => Vector4.One;

    internal override Vector4 Read(SceneObject target) => default;

    internal override void Write(SceneObject target, Vector4 value)
    {
        var isDue = value.X > 0 && !_isCalled;
        _isCalled = value.X > 0;
        if (isDue)
            ClipCaller.Call(target, new ClipEvent(Start, Method, Text, Number, Value));
    }
}
