using Murvel.Platform.Audio;

namespace Murvel.Client.Interface;

/// <summary>The volume of one source on its way to another, over a period in seconds.</summary>
internal sealed class AudioFadeContext(string? soundName, AudioSource source, float targetVolume, float targetPeriod)
{
    private float _elapsedPeriod;

    public string? SoundName => soundName;

    public AudioSource AudioSource => source;

    public float StartVolume { get; } = source.Volume;

    /// <returns>Whether it goes on.</returns>
    public bool Advance(float seconds)
    {
        _elapsedPeriod += seconds;
        var share = targetPeriod > 0 ? Math.Min(_elapsedPeriod / targetPeriod, 1) : 1;
        source.Volume = float.Lerp(StartVolume, targetVolume, share);
        if (share >= 1 && targetVolume < 1e-6f)
            source.Stop();
        return share < 1;
    }
}
