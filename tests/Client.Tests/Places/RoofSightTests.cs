/*
 * Checks that large scenery opens up while it hides the player, and stays closed otherwise. The
 * width of the opening is read from the "_SeeThrough" override of a renderer, and the renderers
 * are mostly picked out by a point that their bounds must contain. The tests move the player to
 * either side of the object and compare the widths over time, in calm and in combat.
 */
using System.Numerics;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Tests.Places;

public sealed class RoofSightTests
{
    [Fact]
    public void TheBargeOpensWhileItHidesThePlayer()
    {
        using var play = PlaySession.AtHome();
        var barge = new Vector3(-34, 0, 12);
        Assert.True(IsOpenFrom(barge + new Vector3(3, 0, 3)));
        Assert.False(IsOpenFrom(barge - new Vector3(7, 0, 7)));

        bool IsOpenFrom(Vector3 place)
        {
            play.PutAt(place).Pass(1);
            // A renderer without overrides yields null, and null > 0 is false, so it counts as
            // closed.
            return play.All<MeshRenderer>().Exists(renderer =>
                renderer.Overrides?.GetFloat("_SeeThrough") > 0 && renderer.Bounds.Contains(barge + 2 * Vector3.UnitY));
        }
    }

    [Fact]
    public void WhatHidesThePlayerOpensAndClosesGently()
    {
        using var play = PlaySession.AtHome();
        var barge = new Vector3(-34, 0, 12);
        play.PutAt(barge - new Vector3(7, 0, 7)).Pass(1);
        var hull = play.All<MeshRenderer>().Where(renderer => renderer.Bounds.Contains(barge + 2 * Vector3.UnitY)).ToList();
        var (last, widest) = (0f, 0f);

        // The player goes behind the barge and out again, with 30 frames for each. Every look may
        // differ from the one before by at most 0.35, which rules out a sudden jump either way.
        foreach (var place in new[] { barge + new Vector3(3, 0, 3), barge - new Vector3(7, 0, 7) })
        {
            play.PutAt(place);
            for (var frame = 0; frame < 30; frame++)
            {
                var width = hull.Max(static part => part.Overrides?.GetFloat("_SeeThrough") ?? 0);
                Assert.InRange(width, last - 0.35f, last + 0.35f); // Three frames have passed at the first look.
                (last, widest) = (width, Math.Max(width, widest));
                play.Frames();
            }
        }

        Assert.True(widest > 0.5f);
        Assert.Equal(0, last);
    }

    [Fact]
    public void ACliffOpensWhileItHidesThePlayerAndWiderInAFight()
    {
        using var play = PlaySession.InMidGame().Travel("foothill_to_canyon");
        var cliff = new Vector3(14, 0, -20);
        Assert.Equal(0, OpeningFrom(cliff - new Vector3(17, 0, 17)));
        var calm = OpeningFrom(cliff + new Vector3(10, 0, 10));
        Assert.True(calm > 0);

        play.Spawn("mur_avatar_machine_camera", new Vector3(2, 0, 1)).Model.States.Agro.Activate();
        play.Until(() => play.Player.IsCombatState()).Pass(1).Picture("cliff");
        // Opening is called without moving the player, so the wider gap can't come from a
        // different place.
        Assert.True(Opening() > calm);

        float OpeningFrom(Vector3 place)
        {
            play.PutAt(place).Pass(1);
            return Opening();
        }

        // Single demands exactly one matching wall, and missing overrides count as width 0.
        float Opening() => play.All<MeshRenderer>().Single(renderer =>
            renderer.Owner.Name == "wall_mesa" && renderer.Bounds.Contains(cliff + Vector3.UnitY)).Overrides?.GetFloat("_SeeThrough") ?? 0;
    }

    [Fact]
    public void TheBeaconThatThePlayerBreaksStaysWhole()
    {
        using var play = PlaySession.InMidGame().Travel("forest_to_lake");
        var beacon = play.Resource("cursed_nexus");
        play.StandAt(beacon).PutAt(beacon.ResourceModel.Position + new Vector3(1.5f, 0, 1.5f)).Pass(1).Picture("beacon");
        Assert.All(beacon.Container.ResourceRenderers, static part => Assert.False(part.Overrides?.GetFloat("_SeeThrough") > 0));
    }
}
