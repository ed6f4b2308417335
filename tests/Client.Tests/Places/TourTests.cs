/*
 * Walks from the entrance of a location to its exits, compares the lamps at home by hour and
 * weather, and checks that cleared resources return with time. Each test plays in its own session.
 * The walks need OpenTheWays first, as it changes the navigation mesh they follow.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Playing.Visits;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Places;

public sealed class TourTests
{
    [Theory]
    [MemberData(nameof(EveryLocationTests.Routes), MemberType = typeof(EveryLocationTests))]
    public void EveryExitIsReachedOnFootFromTheEntrance(string route)
    {
        // Nobody leaves by standing at an exit, and no offer interrupts the tour.
        using var play = PlaySession.AtHome(
            static world =>
            {
                world.SetStoryLevel(80);
                world.Player.Resources["offer_clock"].Amount = int.MaxValue;
            },
            new() { Design = """{ "player": { "auto_exit_from_location_behaviour_enabled": false } }""" }).Travel(route);
        play.Character.Immortal.SetImmortalBehavior(true);
        OpenTheWays(play);
        // Read before the first walk, as the player's position changes with each one.
        var entrance = play.Character.Position;

        foreach (var exit in play.Battle.LocationController.Routes.ToList())
        {
            // A border is an exit along its whole length, and a gate may stand before its middle.
            var aside = exit.AcrossPortal is { } border ? border.Scale.X / 4 * border.Right : Vector3.Zero;
            // Starting again from the entrance keeps one exit from serving as a stepping stone to
            // the next. For a border with a scale of 40, the goal lies 10 to the right of its
            // middle, halfway to its end.
            play.PutAt(entrance).WalkTo(exit.Transform.Position + aside, within: 2, seconds: 200);
        }
    }

    [Fact]
    public void DuskNightAndRainChangeTheLightAtHome()
    {
        using var play = PlaySession.InMidGame();
        var sky = play.Battle.SunLightSystem;
        float LampsAt(float hour, string picture)
        {
            play.AtHour(hour).Pass(1).Picture(picture);
            return sky.LightSystem.LightSourcesIntensity;
        }

        // In the rain they burn by day, too.
        for (var period = 0; period < 6 && play.AtHour(12).Battle.SunLightSystem.IsRain(); period++)
            play.Skip(900).Pass(7);
        WindowVisit.CloseAll(play);
        Assert.Equal(0, LampsAt(12, "home_noon"));
        Assert.InRange(LampsAt(19.5f, "home_dusk"), 0.1, 0.9);
        Assert.Equal(1, LampsAt(0, "home_night"));

        // Tries at most six steps. If none brings rain, the last assertion fails.
        for (var period = 0; period < 6 && !sky.IsRain(); period++)
            play.Skip(900).Pass(7);
        WindowVisit.CloseAll(play);
        Assert.True(play.AtHour(12).Picture("home_rain").Battle.SunLightSystem.IsRain());
    }

    [Fact]
    public void AClearedAreaHasGrownBackOnReturn()
    {
        using var play = PlaySession.AtHome().Travel("home_to_field");
        var copse = new Vector3(-54, 0, 50);
        play.PutAt(copse).Pass(3).Picture("copse_before");
        var before = Standing().Count;
        Standing().ForEach(play.Battle.Location.RemoveLocationObject);
        play.Pass(1).Picture("copse_cleared").Travel("field_to_home").Travel("home_to_field");
        // Integer division sets the limit: of 9 things, at most 4 may stand now, and 5 to 27 after
        // the longer absence below. With none at the start that later range would be 1 to 0, so an
        // empty copse can't pass.
        Assert.InRange(Standing().Count, 0, before / 2);

        play.Travel("field_to_home").Skip(1201).Travel("home_to_field").PutAt(copse).Pass(3).Picture("copse_regrown");
        Assert.InRange(Standing().Count, before / 2 + 1, before * 3);

        List<ResourceObjectModel> Standing() =>
            [.. play.Battle.Location.ResourceObjects.ToList().Where(resource => resource.Position.IsInRangeXZ(copse, 16))];
    }

    /// <summary>Until the story has dealt with them, pins and the boat stand in their gates, and bridges have no deck.</summary>
    private static void OpenTheWays(PlaySession play)
    {
        var pins = play.All<BuildingController>()
            .Where(view => view.Building.Description.Id is var id && (id.Contains("geoblocker") || id.Contains("canyon_boat")));
        foreach (var obstacle in pins.SelectMany(view => view.Owner.Down<NavMeshGridComposite>()))
            obstacle.SetNavMeshPlaced(false);
        // Find may return null, and OfType drops that, so buildings without a deck are passed
        // over.
        foreach (var deck in play.All<CollectionBuildingController>().Select(view => view.Owner.Find("Deck")).OfType<SceneObject>())
        {
            deck.SetActive(true);
            play.Battle.NavMeshGridIntegrator.IntegrateNavMeshGridComponents(deck)!.SetNavMeshPlaced(true);
        }

        // Comes last, so that the mesh takes in both the opened gates and the new decks before
        // anybody walks.
        play.Battle.NavMeshGridIntegrator.UpdateNavMeshNow();
    }
}
