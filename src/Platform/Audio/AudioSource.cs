using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Audio;

/// <summary>Plays one sound at a time from its object's place.</summary>
public sealed class AudioSource : Component
{
    private Voice? _voice;

    public AudioClip? Clip { get; set; }

    public bool Loop { get; set; }

    public float Volume { get; set; } = 1;

    /// <summary>Multiplies the volume: how loud this clip is among others, while the volume comes and goes.</summary>
    public float Level { get; set; } = 1;

    public bool Mute { get; set; }

    /// <summary>Faster and higher above 1. Counts from the next start on.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>0 sounds the same everywhere, 1 comes from the object's place.</summary>
    public float SpatialBlend { get; set; } = 1;

    /// <summary>In metres. Farther away nothing is heard.</summary>
    public float MaxDistance { get; set; } = 40;

    /// <summary>The volume over the distance, where 1 is the greatest; without a curve it falls as in the open.</summary>
    public Curve? Rolloff { get; set; }

    /// <summary>The name of its <see cref="AudioGroup"/>.</summary>
    public string Group { get; set; } = "Default";

    /// <summary>Starts whenever the object is switched on.</summary>
    public bool PlayOnEnable { get; set; }

    public bool IsPlaying => _voice is { IsOver: false };

    /// <summary>Seconds into the clip.</summary>
    [NotAuthored]
    public float Time => _voice?.Time ?? 0;

    /// <summary>Begins from the start; what it played before is cut off.</summary>
    public void Play() => PlayScheduled(0);

    /// <param name="at">By <see cref="AudioMixer.Now"/>; what is over already means at once.</param>
    public void PlayScheduled(double at)
    {
        Stop();
        if (Clip is not null && IsRunning)
            _voice = Stage.Audio.Start(this, Clip, at);
    }

    /// <inheritdoc cref="PlayScheduled"/>
    public void SetScheduledEndTime(double at) => _voice?.EndsAt = at;

    public void Stop()
    {
        _voice?.Stop();
        _voice = null;
    }

    /// <summary>The voice is over and will play for others.</summary>
    internal void Forget(Voice voice)
    {
        if (_voice == voice)
            _voice = null;
    }

    protected override void OnEnable()
    {
        if (PlayOnEnable)
            Play();
    }

    protected override void OnDisable() => Stop();
}
