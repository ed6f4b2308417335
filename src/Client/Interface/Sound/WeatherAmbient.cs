using Murvel.Client.Core;
using Murvel.Model.Core;

namespace Murvel.Client.Interface;

/// <summary>Chooses the ambient track of the place where the player is.</summary>
public sealed class WeatherAmbient(GameManager manager)
{
    public const string HomeDaySound = "brk_ambient_ranch_tree";
    public const string HomeNightSound = "brk_ambience_night_ranch";

    /// <summary>Morning and evening count as day.</summary>
    public bool IsDay() => manager.Player?.DayNightTime.CurrentState != DayNightState.Night;

    /// <summary>Cross-fades to the place's track in so many seconds.</summary>
    public void ApplyAmbient(IAmbientSounds lightData, bool isIndoors, float transaction)
    {
        if (GetAmbientSound(lightData, isIndoors) is { Length: > 0 } id)
            manager.SoundManager.PlaySoundAmbient(id, transaction);
        else
            manager.SoundManager.MuteSoundAmbient(transaction);
    }

    public string GetAmbientSound(IAmbientSounds lightData, bool isIndoors) =>
        isIndoors ? lightData.IndoorsAmbientSound
        : GetWeatherAmbient() is { Length: > 0 } home ? home
        : GetDayLightAmbient(lightData);

    /// <summary>Home has tracks of its own; empty elsewhere.</summary>
    public string GetWeatherAmbient() =>
        manager.World is not { GlobalMapMovement.IsInsideHomeLocation: true } ? string.Empty : IsDay() ? HomeDaySound : HomeNightSound;

    public string GetDayLightAmbient(IAmbientSounds lightData) => IsDay() ? lightData.DayAmbientSound : lightData.NightAmbientSound;
}
