using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Brings a weather of its own for as long as its tree's story lasts.</summary>
public sealed class PetCatStoryController : BehaviourObjectController
{
    /// <summary>Seconds.</summary>
    private const float Transition = 5;

    [Authored] private string _weatherPath;

    public void StartStory() => BattleController.WeatherController.OverrideSceneWeather(_weatherPath, Transition);

    public void EndStory() => BattleController.WeatherController.OverrideSceneWeather(null, Transition);
}
