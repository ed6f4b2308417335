using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>A sound, and how it is played.</summary>
public sealed class AudioView(string id, RawNode node) : Description(id)
{
    public string Path { get; } = node.GetAddress("audio_path");

    /// <summary>The least seconds between two starts.</summary>
    public double Delay { get; } = node.GetDouble("delay");

    /// <summary>Seconds.</summary>
    public double Length { get; } = node.GetDouble("length");

    /// <summary>Which of the sound manager's settings tells how it fades with distance.</summary>
    public int AudioSourceSettings { get; } = node.GetInt("audio_source_settings");

    /// <summary>Empty for the group of the sound's type.</summary>
    public string MixerGroup { get; } = node.GetString("mixer_group");

    /// <summary>Negative if the caller decides.</summary>
    public float Volume { get; } = node.GetFloat("volume", -1);
}
