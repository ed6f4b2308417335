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
            return play.All<MeshRenderer>().Exists(renderer =>
                renderer.Overrides?.GetFloat("_SeeThrough") > 0 && renderer.Bounds.Contains(barge + 2 * Vector3.UnitY));
        }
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
        Assert.True(Opening() > calm);

        float OpeningFrom(Vector3 place)
        {
            play.PutAt(place).Pass(1);
            return Opening();
        }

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
