using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>The light, air and sound of one weather over a whole day. Loaded ones are shared, and never written.</summary>
[Authored]
public sealed class SunLightSystemData : IAmbientSounds
{
    public bool UseMorningSettingsForAnyTimeOfDay { get; set; }

    /// <summary>Full night begins, whatever change is under way.</summary>
    public float NightHour { get; set; } = 22;

    /// <summary>The sun's strength begins to rise.</summary>
    public float NightMorningTransitionHour { get; set; } = 4;

    /// <summary>Night begins to turn into morning.</summary>
    public float MorningHour { get; set; } = 5;

    public float MorningDayTransitionHour { get; set; } = 6;

    /// <summary>Full day begins, unless the morning is still turning into it.</summary>
    public float DayHour { get; set; } = 7;

    public float DayEveningTransitionHour { get; set; } = 19;

    /// <summary>Evening begins to turn into night.</summary>
    public float EveningHour { get; set; } = 20;

    /// <summary>It is night from here on, unless the evening is still turning into it.</summary>
    public float EveningNightTransitionHour { get; set; } = 21;

    /// <summary>The hours that each of these changes takes.</summary>
    public float TransitionSize { get; set; } = 1;

    /// <summary>How bright lamps and windows are, over the hours.</summary>
    public Curve LightsIntensity24H { get; set; } = new();

    public TimeOfDayLightData Morning { get; set; } = new();

    public TimeOfDayLightData Day { get; set; } = new();

    public TimeOfDayLightData Evening { get; set; } = new();

    public TimeOfDayLightData Night { get; set; } = new();

    public WeatherType WeatherEffect { get; set; } = WeatherType.Clear;

    /// <summary>Lightning flashes now and then.</summary>
    public bool Lightings { get; set; }

    public float SpecularLightMin { get; set; }

    public float WindIntensity { get; set; }

    public SunRotationAsset Rotation { get; set; } = new();

    /// <summary>Metres at which it begins and at which it hides all.</summary>
    public Vector2 FogDistance { get; set; } = new(25, 35);

    public string DayAmbientSound { get; set; } = "";

    public string NightAmbientSound { get; set; } = "";

    public string IndoorsAmbientSound { get; set; } = "";

    public Vector2 CloudShadowScrollSpeed { get; set; }

    public float CloudShadowIntensity { get; set; }

    /// <summary>How much it blinds to leave this light for a brighter one.</summary>
    public float BlindEyePower { get; set; } = 10;

    public ForestAmbientShadowsData ForestAmbientShadowsSettings { get; set; } = new();

    public string PostEffectVolumeId { get; set; } = "day";

    public bool HasShadows() => Morning.ShadowOpacity > 0 || Day.ShadowOpacity > 0 || Evening.ShadowOpacity > 0 || Night.ShadowOpacity > 0;

    /// <summary>The light at an hour from 0 to 24. Between two changes it stays as the first has left it.</summary>
    public TimeOfDayLightData LerpBetweenDayNight(float hour)
    {
        if (UseMorningSettingsForAnyTimeOfDay)
            return Morning;
        if (hour >= NightHour || hour < NightMorningTransitionHour)
            return Night;
        // Of changes that overlap, the one that began first goes on to its end.
        ReadOnlySpan<float> starts =
            [NightMorningTransitionHour, MorningHour, MorningDayTransitionHour, DayEveningTransitionHour, EveningHour, EveningNightTransitionHour];
        var change = 0;
        for (var i = 1; i < starts.Length && !IsDuring(starts[change]); i++)
        {
            if (starts[i] == DayEveningTransitionHour && hour >= DayHour && hour < DayEveningTransitionHour)
                return Day;
            if (hour >= starts[i])
                change = i;
        }

        // The sun gains its strength before it gains its colour.
        return change switch
        {
            0 => Night with { SunIntensity = float.Lerp(Night.SunIntensity, Morning.SunIntensity, Since(NightMorningTransitionHour)) },
            1 => TimeOfDayLightData.Lerp(Night, Morning, Since(MorningHour)) with { SunIntensity = Morning.SunIntensity },
            2 => TimeOfDayLightData.Lerp(Morning, Day, Since(MorningDayTransitionHour)),
            3 => TimeOfDayLightData.Lerp(Day, Evening, Since(DayEveningTransitionHour)),
            4 => TimeOfDayLightData.Lerp(Evening, Night, Since(EveningHour)),
            _ => Night,
        };

        bool IsDuring(float start) => hour >= start && hour < start + TransitionSize;

        float Since(float start) => TransitionSize > 0 ? Math.Clamp((hour - start) / TransitionSize, 0, 1) : hour >= start ? 1 : 0;
    }

    /// <summary>This weather as it is seen from inside a closed volume.</summary>
    public SunLightSystemData Damped(PremisesData premises)
    {
        var copy = (SunLightSystemData)MemberwiseClone();
        (copy.Morning, copy.Day) = (Morning.Damped(premises), Day.Damped(premises));
        (copy.Evening, copy.Night) = (Evening.Damped(premises), Night.Damped(premises));
        return copy;
    }
}
