/*
 * Checks the light over the day and the weather effects in the sky. Some tests run a session and
 * sample the light or override the weather; others call LerpBetweenDayNight on bare data, where a
 * distinct sun intensity for each time of day shows which of them are being blended. Weather tests
 * look during a change and again after it.
 */
using Murvel.Client.Places;
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Places;

public sealed class SkyTests
{
    [Fact]
    public void TheLightNeverJumpsAndTheNightIsDarkerButNotBlack()
    {
        using var play = PlaySession.AtHome();
        play.Game.DayNightTimeManager.Enabled = false;

        // The day is walked in 241 steps of a tenth of an hour, the last of which wraps round to
        // 0. Index 10 is therefore 1 o'clock and index 130 is 13 o'clock.
        var brightness = Enumerable.Range(0, 24 * 10 + 1).Select(step =>
        {
            play.Player.DayNightTime.SetCustomTime(step / 10f % 24);
            var light = play.Frames().Battle.SunLightSystem.LightSystem;
            return light.DirectLightColor.G * light.DirectLightIntensity + light.AmbientLightColor.G;
        }).ToList();

        Assert.InRange(brightness[10] / brightness[130], 0.25, 0.8);
        Assert.All(brightness.Zip(brightness.Skip(1)), pair => Assert.Equal(pair.First, pair.Second, 0.12f));
    }

    /// <summary>
    /// Morning, day and evening have the sun values 1, 2 and 3, and night is left at its default.
    /// An expected 0.5 is thus halfway between night and morning, and 0 is full night.
    /// </summary>
    [Theory]
    [InlineData(4.5f, 22, 7, 21, 0.5f)]
    [InlineData(6.5f, 22, 6.2f, 21, 1.5f)]
    [InlineData(4.5f, 22, 4.2f, 21, 0.5f)]
    [InlineData(20.5f, 22, 7, 21, 1.5f)]
    [InlineData(20.5f, 20.25f, 7, 21, 0)]
    [InlineData(20.5f, 22, 7, 20.25f, 1.5f)]
    [InlineData(18.5f, 18, 7, 21, 0)]
    public void OfHoursThatOverlapTheNightComesFirstAndThenTheChanges(float hour, float night, float day, float dusk, float sun)
    {
        var data = new SunLightSystemData
        {
            NightHour = night, DayHour = day, EveningNightTransitionHour = dusk,
            Morning = new() { SunIntensity = 1 }, Day = new() { SunIntensity = 2 }, Evening = new() { SunIntensity = 3 },
        };

        Assert.Equal(sun, data.LerpBetweenDayNight(hour).SunIntensity, 0.001f);
    }

    /// <summary>
    /// With changes two hours long, 2.75 means three quarters of the way from day to evening at
    /// 20:30, and 1 means that morning is fully reached at 6:30.
    /// </summary>
    [Theory]
    [InlineData(20.5f, 2.75f)]
    [InlineData(6.5f, 1)]
    public void OfChangesThatOverlapTheEarlierGoesOnToItsEnd(float hour, float sun)
    {
        var data = new SunLightSystemData
        {
            TransitionSize = 2, Morning = new() { SunIntensity = 1 }, Day = new() { SunIntensity = 2 }, Evening = new() { SunIntensity = 3 },
        };

        Assert.Equal(sun, data.LerpBetweenDayNight(hour).SunIntensity, 0.001f);
    }

    [Fact]
    public void RainSetsInGraduallyAndItsEffectEndsWithIt()
    {
        using var play = PlaySession.AtHome();
        var (weather, sky) = (play.Battle.WeatherController, play.Battle.SunLightSystem);
        var rain = sky.Owner.Down<WeatherEffect>(inactive: true).First(effect => effect.Type == WeatherType.Rain);
        // Clear weather is set at once first, so the result doesn't depend on the weather that the
        // session began with.
        weather.OverrideSceneWeather("sky/thaw_clear", 0);

        weather.OverrideSceneWeather("sky/fall_rain", 4);
        play.Pass(1);
        // One second into a change of four, the effect already plays while the sky doesn't count
        // as rainy yet.
        Assert.Equal((true, false), (rain.IsPlaying, sky.IsRain()));
        play.Pass(4).Picture("rain");
        Assert.True(sky.IsRain());

        weather.OverrideSceneWeather("sky/thaw_clear", 1);
        play.Pass(2);
        Assert.Equal((false, false), (rain.IsPlaying, sky.IsRain()));
    }

    [Fact]
    public void AGaleBlowsFrostPastTheTintedEdgeOfTheScreen()
    {
        using var play = PlaySession.AtHome();
        var (weather, sky) = (play.Battle.WeatherController, play.Battle.SunLightSystem);
        var rime = sky.Owner.Down<FieryVignetteWeatherEffect>(inactive: true).Single();
        var flakes = rime.Owner.Down<ParticleRenderer>(inactive: true)[0];

        weather.OverrideSceneWeather("sky/frost_gale", 0);
        play.Pass(3).Picture("gale");
        Assert.Equal((1, true), (rime.Owner.Down<CanvasGroup>().Single().Alpha, flakes.IsEmitting));

        weather.OverrideSceneWeather("sky/thaw_clear", 0);
        play.Pass(0.3);
        // New flakes stop first, while those in the air live on; the system must still be playing
        // at this point.
        Assert.Equal((false, true), (flakes.IsEmitting, flakes.IsPlaying));
        play.Pass(1);
        // This search leaves out inactive objects, unlike the ones above, so an empty result means
        // that the tinted edge has been switched off.
        Assert.Empty(rime.Owner.Down<CanvasGroup>());
    }
}
