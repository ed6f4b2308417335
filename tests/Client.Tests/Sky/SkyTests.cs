/*
 * Samples the light over a whole day and follows a change of weather, to check that both pass
 * gradually.
 */
namespace Murvel.Client.Tests.Sky;

public sealed class SkyTests
{
    [Fact]
    public void TheLightNeverJumpsAndTheNightIsDarkerButNotBlack()
    {
        using var play = PlaySession.AtHome();
        // The clock is stopped, or it could move the time that each sample sets.
        play.Game.DayNightTimeManager.Enabled = false;

        // 241 samples lie 0.1 hours apart. The last one wraps from 24 to 0, so the step across
        // midnight is compared too.
        var brightness = Enumerable.Range(0, 24 * 10 + 1).Select(step =>
        {
            play.Player.DayNightTime.SetCustomTime(step / 10f % 24);
            var light = play.Frames().Battle.SunLightSystem.LightSystem;
            return light.DirectLightColor.G * light.DirectLightIntensity + light.AmbientLightColor.G;
        }).ToList();

        // Index 10 is one o'clock at night and index 130 is 13:00.
        Assert.InRange(brightness[10] / brightness[130], 0.25, 0.8);
        Assert.All(brightness.Zip(brightness.Skip(1)), pair => Assert.Equal(pair.First, pair.Second, 0.12f));
    }

    [Fact]
    public void RainSetsInGraduallyAndItsEffectEndsWithIt()
    {
        using var play = PlaySession.AtHome();
        var (weather, sky) = (play.Battle.WeatherController, play.Battle.SunLightSystem);
        var rain = sky.Owner.Down<WeatherEffect>(inactive: true).First(effect => effect.Type == WeatherType.Rain);
        weather.OverrideSceneWeather("sky/thaw_clear", 0);

        weather.OverrideSceneWeather("sky/fall_rain", 4);
        play.Pass(1);
        // One second into the change the effect already plays, but it doesn't count as rain yet.
        Assert.Equal((true, false), (rain.IsPlaying, sky.IsRain()));
        play.Pass(4).Picture("rain");
        Assert.True(sky.IsRain());

        weather.OverrideSceneWeather("sky/thaw_clear", 1);
        play.Pass(2);
        Assert.Equal((false, false), (rain.IsPlaying, sky.IsRain()));
    }
}
