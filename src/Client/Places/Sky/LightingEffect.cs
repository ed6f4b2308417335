using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>A flickering flash that lights the whole scene, and the thunder that goes with it.</summary>
[Authored]
public sealed class LightingEffect
{
    private double _startTime = double.NegativeInfinity;
    private double _nextTime = double.PositiveInfinity;
    private float _duration = 1;
    private float _soundDelay;
    private bool _isHeard;

    /// <summary>Least and most seconds between two flashes.</summary>
    public Vector2 Interval { get; set; } = new(8, 20);

    /// <summary>What the sun gains at least and at most, over the share of a flash that has passed.</summary>
    public Curve LightingMin { get; set; } = new();

    public Curve LightingMax { get; set; } = new();

    /// <summary>Seconds.</summary>
    public Vector2 MinMaxLightingDuration { get; set; } = new(0.4f, 0.4f);

    public string[] SoundsVariants { get; set; } = [];

    /// <summary>Seconds from the beginning of a flash. Thunder that would come after its end isn't heard.</summary>
    public Vector2 MinMaxSoundDelay { get; set; }

    public void Start(double now) => _nextTime = now + Interval.Y;

    /// <summary>Returns the intensity of this frame.</summary>
    public float Tick(Stage stage, SoundManager sounds, bool isStormy)
    {
        var (now, random) = (stage.Time.Now, stage.Random);
        if (now >= _nextTime)
        {
            _nextTime = now + random.Range(Interval.X, Interval.Y);
            if (isStormy)
            {
                (_startTime, _isHeard) = (now, false);
                _duration = random.Range(MinMaxLightingDuration.X, MinMaxLightingDuration.Y);
                _soundDelay = random.Range(MinMaxSoundDelay.X, MinMaxSoundDelay.Y);
            }
        }

        var elapsed = (float)(now - _startTime);
        if (elapsed > _duration)
            return 0;

        if (!_isHeard && elapsed >= _soundDelay && SoundsVariants.Length > 0)
        {
            _isHeard = true;
            sounds.PlaySound(SoundsVariants[random.Next(SoundsVariants.Length)]);
        }

        return random.Range(LightingMin.At(elapsed / _duration), LightingMax.At(elapsed / _duration));
    }
}
