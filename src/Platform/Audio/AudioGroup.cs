namespace Murvel.Platform.Audio;

/// <summary>Sounds that get louder and softer together.</summary>
public sealed class AudioGroup
{
    internal AudioGroup(string name) => Name = name;

    public string Name { get; }

    /// <summary>In decibels; 0 leaves the sounds as they are, -80 is silence.</summary>
    public float Volume { get; set; }

    internal float Gain => Volume <= AudioMixer.Silence ? 0 : MathF.Pow(10, Volume / 20);
}
