/*
 * Checks lights that depend on the hour, the distance of the player or the weather of the
 * neighbouring location. Both tests set the hour through At, which stops the running clock first,
 * and then read the light or the material directly. Flicker is recognised by comparing two
 * intensities taken a moment apart.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Tests.Places;

public sealed class PropLightTests
{
    [Fact]
    public void ALanternDrawsMothsOnlyAtNightAndFlickersOnlyNearThePlayer()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var place = play.Character.Position;
        var lantern = play.Battle.LocationController.CreateLocationDecorObject("prop_lantern", place + 2 * Vector3.UnitX, Quaternion.Identity)!;
        var (light, moths) = (lantern.Owner.Down<PointLight>()[0], lantern.Owner.Down<ParticleRenderer>()[0]);
        At(play, hour: 12);
        Assert.False(light.Enabled || moths.IsEmitting);

        At(play, hour: 0).Picture("lantern_night");
        Assert.True(light.Enabled && moths.IsEmitting);
        var before = light.Intensity;
        play.Pass(0.2);
        Assert.NotEqual(before, light.Intensity);

        play.PutAt(new Vector3(-55, 0, 50)).Pass(2);
        // The intensity is read anew far from the lantern, where it must stand still. The same
        // value then serves to show that the flicker resumes once the player is back.
        before = light.Intensity;
        play.Pass(0.2);
        Assert.Equal(before, light.Intensity);
        play.PutAt(place).Pass(2);
        Assert.NotEqual(before, light.Intensity);
    }

    [Fact]
    public void ThePorchLampGlowsAtNightAndAnArchTellsTheWeatherBeyond()
    {
        using var play = PlaySession.InMidGame().Travel("home_to_field");
        play.Character.Immune.SetImmuneBehavior(true);
        var door = play.All<LocationDoorController>().Single();
        var lamp = door.Owner.Parent!.Find("PorchLamp")!.Get<Renderer>()!.OwnMaterial();
        At(play.PutAt(door.Transform.Position - 4 * Vector3.UnitZ), hour: 0).Picture("porch_night");
        Assert.True(lamp.GetColor(ShaderProperties.EmissionColorId).R > 0.3f);
        At(play, hour: 12);
        Assert.Equal(0, lamp.GetColor(ShaderProperties.EmissionColorId).R);

        var exit = play.Exit("field_to_forest");
        play.PutAt(exit.Transform.Position + 4 * exit.Transform.Right).Pass(2).Picture("arch_weather");
        var (lamps, beyond) = (exit.Get<NextLocationWeatherLogic>()!, exit.Route!.GetTargetLocation().LastVersionLocation!);
        // Three changes in a row are followed, each time skipping one second past the forecast's
        // end, so that lamps which were right only at the start are found out.
        for (var change = 0; change < 3; change++)
        {
            var forecast = beyond.CalculateCurrentLocationWeather(play.World);
            Assert.Equal([forecast.Weather.Name], lamps.LitWeathers);
            play.Skip(forecast.SecondsToChange + 1).Pass(0.2);
        }
    }

    private static PlaySession At(PlaySession play, float hour)
    {
        // With the manager left on, the clock could move away from the hour set here. The two
        // seconds give the lights time to follow.
        play.Game.DayNightTimeManager.Enabled = false;
        play.Player.DayNightTime.SetCustomTime(hour);
        return play.Pass(2);
    }
}
