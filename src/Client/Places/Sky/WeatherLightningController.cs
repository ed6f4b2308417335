/*
 * Changes the scene's light as the player goes into or out of a closed volume. Init subscribes to
 * the character's event, and each event picks the settings for the volume's type, then hands a
 * light and a fade time to the weather controller. Dispose ends the subscription.
 */
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Dims the light while the player is inside a closed volume.</summary>
public sealed class WeatherLightningController : ControllerBase, IBattlePart
{
    [Authored] private PremisesData _smallVolumePremisesData = new();
    [Authored] private PremisesData _commonVolumePremisesData = new();
    [Authored] private PremisesData _clanMineVolumePremisesData = new() { LerpTime = 1 };
    [Authored] private WeatherController _weatherController;
    [Authored] private SunLightSystem _sunLightSystem;

    public void Init(BattleController battle) =>
        Listen(battle.Player.Character, nameof(CharacterModel.OnEnterClosedVolume), OnPlayerEnterClosedVolume);

    public void Dispose() => EndListening();

    private void OnPlayerEnterClosedVolume(bool enter, ClosedVolumeType closedVolumeType)
    {
        // Runs before the direction is looked at, so an unlisted type throws on leaving too.
        var premises = closedVolumeType switch
        {
            ClosedVolumeType.Small => _smallVolumePremisesData,
            ClosedVolumeType.Common => _commonVolumePremisesData,
            ClosedVolumeType.ClanMine => _clanMineVolumePremisesData,
            _ => throw new ArgumentOutOfRangeException(nameof(closedVolumeType)),
        };
        // Leaving fades back to the location's current weather; entering prefers the volume's own
        // light asset and otherwise damps the light outside.
        if (!enter)
            _weatherController.OverrideWeatherByPrevious(premises.LerpTime, partlyLerp: true);
        else if (premises.WeatherPath.Length > 0)
            _weatherController.OverrideLighting(premises.WeatherPath, premises.LerpTime);
        else if (_sunLightSystem.GetNextOrCurrentLightData() is { } outside)
            _weatherController.OverrideLighting(outside.Damped(premises), premises.LerpTime);
    }
}
