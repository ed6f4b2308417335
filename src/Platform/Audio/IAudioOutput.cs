namespace Murvel.Platform.Audio;

/// <summary>Fills left and right samples, which take turns. May be called on any thread, by one at a time.</summary>
/// <param name="rate">Samples a second for each side.</param>
public delegate void AudioFiller(Span<float> output, int rate);

/// <summary>Where the sound goes.</summary>
public interface IAudioOutput : IDisposable
{
    /// <summary>Begins to ask for samples. False when nothing can be heard.</summary>
    bool Start(AudioFiller fill);
}
