using Murvel.Platform.Objects;

namespace Murvel.Platform.Audio;

/// <summary>The ears. When several are on, the last one that was switched on hears.</summary>
public sealed class AudioListener : Component
{
    protected override void OnEnable() => Stage.Audio.Listeners.Add(this);

    protected override void OnDisable() => Stage.Audio.Listeners.Remove(this);
}
