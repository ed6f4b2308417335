/*
 * Checks what depends on the player's being near: which followers get a metronome, how ground
 * heats and cools, and whether creatures and resources have views. The first and last test move
 * the player through a session and look at what the location grid or the controllers made of it.
 * The heat map is tested by itself, without a session.
 */
using System.Numerics;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Mathematics;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Places;

public sealed class LiveTests
{
    [Fact]
    public void WhatIsNearThePlayerRunsFastAndWhatIsFarSleeps()
    {
        using var play = PlaySession.AtHome();
        var place = new Vector3(55, 0, -55);
        var position = play.Battle.LocationGrid.CreateFollowerPosition(new Sleeper());
        position.SetPosition(place);

        Assert.Null(position.Metronome);
        // Only the player moves, never the follower, so the metronome has to change with the
        // distance between them. At the opposite place they are about 156 units apart.
        play.PutAt(place);
        Assert.Same(play.Game.Engine!.FastMetronome, position.Metronome);
        play.PutAt(-place);
        Assert.Null(position.Metronome);
    }

    [Fact]
    public void GroundCoolsWithNewGroundAndNotWithTime()
    {
        var map = new HeatMap(new SpaceTransform(Vector2.Zero, 10, 20, 1), generationSize: 1, lifeTimeAmount: 3);
        var walker = new HeatMapGridPosition(map, radius: 0);
        var start = new Vector3(5, 0, 5);

        for (var i = 0; i < 100; i++)
            walker.SetPosition(start);
        // A hundred reports from one spot count as one visit, so standing still neither adds heat
        // nor ages it.
        Assert.Equal(1, map.GetHeatTempo(start));

        // Nine steps of 10 units bring new ground each time. That is more than the life time of 3,
        // so the start is cold, while the last spot, at x = 95, is still warm.
        for (var cell = 1; cell < 10; cell++)
            walker.SetPosition(start + new Vector3(10 * cell, 0, 0));
        Assert.Equal(0, map.GetHeatTempo(start));
        Assert.True(map.GetHeatTempo(start + new Vector3(90, 0, 0)) > 0.5);
    }

    [Fact]
    public void ViewsFollowThePopulationAsItComesAndGoes()
    {
        using var play = PlaySession.AtHome().Travel("home_to_field");
        var (model, views) = (play.Battle.Location, play.Battle.LocationController);
        var seen = new HashSet<CharacterModel>();

        for (var step = 0; step < 24; step++)
        {
            // Creatures met on the round may attack, and a dead player would end it.
            play.Character.HealInstant(10_000);
            // The distance goes 25, 40, 55 and the angle grows by 45 each step. As 3 and 8 share
            // no factor, the 24 steps are all different places: step 4, for example, is 40 units
            // out at 180.
            play.PutAt(Vector3.Transform(new Vector3(0, 0, 25 + step % 3 * 15), Angles.FromEuler(0, step * 45, 0))).Pass(1);
            seen.UnionWith(model.Characters.GetValues());
            Assert.All(model.Characters.GetValues(), creature => Assert.True(play.Battle.Characters[creature].Owner.ActiveInTree));
            Assert.All(model.ResourceObjects.ToList().Where(resource => resource.Amount > 0), resource =>
                Assert.True(views.GetResourceController(resource)!.Transform.Position.IsInRangeXZ(resource.Position, 0.1f)));
        }

        // Guards against a round on which hardly any creature appeared and the checks above had
        // nothing to look at.
        Assert.True(seen.Count > 5);
        Assert.DoesNotContain(play.Log, line => line.Contains("Invalid pool preloading"));
    }

    /// <summary>
    /// Ignores the metronome it is given, because the test reads it from the follower position
    /// instead.
    /// </summary>
    private sealed class Sleeper : IMetronomeFollower
    {
        public void SetMetronome(CyclesMetronome? metronome)
        {
        }
    }
}
