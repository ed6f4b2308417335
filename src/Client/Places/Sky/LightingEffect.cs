using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>A flash that lights the whole scene, and the thunder after it.</summary>
[Authored]
public sealed class LightingEffect
{
    private double _flashTime = double.NegativeInfinity;
    private double _nextTime = double.PositiveInfinity;
    private double _thunderTime = double.PositiveInfinity;

    /// <summary>Least and most seconds between two flashes.</summary>
    public Vector2 Interval { get; set; } = new(8, 20);

    /// <summary>Added to the sun's intensity, over the seconds of a flash.</summary>
    public Curve Intensity { get; set; } = new();

    public string Sound { get; set; } = "";

    /// <summary>Least and most seconds from a flash to its thunder.</summary>
    public Vector2 MinMaxSoundDelay { get; set; }

    public void Start(double now) => _nextTime = now + Interval.Y;

    /// <summary>Returns the intensity of this frame.</summary>
    public float Tick(Stage stage, SoundManager sounds, bool isStormy)
    {
        var now = stage.Time.Now;
        if (now >= _nextTime)
        {
            _nextTime = now + stage.Random.Range(Interval.X, Interval.Y);
            if (isStormy)
                (_flashTime, _thunderTime) = (now, now + stage.Random.Range(MinMaxSoundDelay.X, MinMaxSoundDelay.Y));
        }

        if (now >= _thunderTime && Sound.Length > 0)
        {
            _thunderTime = double.PositiveInfinity;
            sounds.PlaySound(Sound);
        }

        return Intensity.At((float)(now - _flashTime));
    }
}
