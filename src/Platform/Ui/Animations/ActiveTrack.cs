using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>Switches an object on or off when its time has come.</summary>
public sealed class ActiveTrack : UiTrack
{
    public ActiveTrack() => Time = 0;

    public bool To { get; set; } = true;

    internal override Vector4? First => new Vector4(To ? 0 : 1);

    internal override Vector4 Last => new(To ? 1 : 0);

    internal override Vector4 Read(SceneObject target) => new(target.ActiveSelf ? 1 : 0);

    internal override void Write(SceneObject target, Vector4 value) => target.SetActive(value.X >= 0.5f);
}
