using Murvel.Platform.Stages;

namespace Murvel.Platform.Audio;

/// <summary>Plays the sounds of a stage.</summary>
public sealed class AudioMixer
{
    private readonly Stage _stage;

    internal AudioMixer(Stage stage) => _stage = stage;

    internal void Update()
    {
    }
}
