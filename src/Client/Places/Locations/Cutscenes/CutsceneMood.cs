using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>
/// Changes the weather or the music when a timeline switches it on. The weather outlasts the cutscene, until the location's own changes.
/// </summary>
public sealed class CutsceneMood : Component
{
    [Authored] private CutsceneObjectController _cutscene;

    /// <summary>A template of <c>sky/</c>.</summary>
    [Authored] private string? _weather;

    /// <summary>Seconds.</summary>
    [Authored] private float _transition;

    /// <summary>An audio view. It plays once, and the location's music follows.</summary>
    [Authored] private string? _music;

    protected override void OnEnable()
    {
        var (battle, sound) = (_cutscene.BattleController, _cutscene.GameManager.SoundManager);
        if (_weather is not null)
            battle.WeatherController.OverrideSceneWeather(_weather, _transition);
        if (_music is null)
            return;

        var theme = battle.Location.Description.MusicTheme;
        sound.PlayMusic(_music, loop: false, () => sound.PlayMusic(theme, loop: true));
    }
}
