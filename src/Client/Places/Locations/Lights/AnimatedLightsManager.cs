/*
 * Reads the intensity of the light sources once a frame and hands it to each registered light, so
 * that all of them follow the same level.
 */
namespace Murvel.Client.Places;

/// <summary>Animates the lights near the player.</summary>
public sealed class AnimatedLightsManager(BattleController battle) : IBattlePart
{
    /// <summary>
    /// A set, so registering twice does no harm; adding to it while OnFrame loops would break the
    /// loop.
    /// </summary>
    private readonly HashSet<AnimatedLightLogic> _activeLights = [];

    public void Register(AnimatedLightLogic light) => _activeLights.Add(light);

    public void Unregister(AnimatedLightLogic light) => _activeLights.Remove(light);

    public void OnFrame()
    {
        var darkness = battle.SunLightSystem.LightSystem.LightSourcesIntensity;
        foreach (var light in _activeLights)
            light.Animate(darkness);
    }

    public void Dispose() => _activeLights.Clear();
}
