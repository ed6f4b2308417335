/*
 * Checks two landmarks, a den in a valley and the barge at home. The den test needs a valley that
 * has one, so GoWhereADenIs prepares the world first, entering the valley anew until IsDen finds a
 * match; the player then discovers the den and beats its hostile inhabitants. The barge test asks
 * the navigation mesh about fixed points before and after an upgrade.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Places;

public sealed class LandmarkTests
{
    [Theory]
    [InlineData("home_to_field")]
    [InlineData("forest_to_foothill")]
    public void ADenIsClearedOnceItsHostIsBeaten(string way)
    {
        using var play = PlaySession.InMidGame(test => GoWhereADenIs(test, way)).Pass(1);
        play.Character.Immortal.SetImmortalBehavior(true);
        var den = play.Place.Landmarks.LandmarkList.First(IsDen);
        play.PutAt(den.Position + 4 * Vector3.UnitX).Until(() => den.Discovered, 10).Pass(3).Picture($"den_found_{way}");
        Assert.False(den.Completed);

        // Only those hostile to the player are hit, and they are copied to a list first, as the
        // hits may change the den's objects. That somebody still lives at the end shows that the
        // den doesn't ask for everyone's death.
        foreach (var creature in den.LocationObjects.OfType<CharacterModel>().Where(one => play.Character.GetRelationTo(one).Attitude == Attitude.Aggressive).ToList())
            creature.HitOverTime(new HitParams { Damage = 100_000 }, play.Character);
        play.Until(() => den.Completed, 10).Pass(1).Picture($"den_cleared_{way}");
        Assert.Contains(den.LocationObjects.OfType<CharacterModel>(), static one => !one.IsDead);
    }

    /// <summary>Its hull is wider than its footprint, and its balloon lies beside it.</summary>
    [Fact]
    public void NobodyWalksThroughTheBargeThatHasJustBeenPropped()
    {
        using var play = PlaySession.AtHome();
        var barge = play.BuildingLike<BuildingModel>("construction_spaceship_1");
        Vector3[] solid = [new(-36, 0, 7.5f), new(-31, 0, 13.5f)];
        // The navigation mesh is given time to take in the building, here and again after the
        // upgrade, before it is asked.
        play.Pass(0.5);
        Assert.All(solid, AssertBarred);

        play.Place.BuilderWriter.UpgradeBuilding(barge, true);
        play.Pass(2);
        Assert.All(solid, AssertBarred);

        // A place is barred if the nearest point of the navigation mesh is more than 0.1 away from
        // it on the ground plane.
        void AssertBarred(Vector3 place) => Assert.False(play.Game.PathfindingManager.SnapOnNavMesh(place).IsInRangeXZ(place, 0.1f), $"{place} is free.");
    }

    private static bool IsDen(LocationLandmarkModel landmark) => landmark.Description?.Id == "landmark_den";

    /// <summary>Chance decides what is on the clearings of a valley.</summary>
    private static void GoWhereADenIs(TestWorld test, string way)
    {
        test.Travel(way);
        // Removing the location makes the next entry create it again with new landmarks. The loop
        // has no limit, so the way given must be one that can have a den.
        while (!test.Location.Landmarks.LandmarkList.Any(IsDen))
        {
            test.World.GlobalMap.RemoveLocation(test.Location.GlobalMapLocationId, 0);
            test.EnterLocation();
        }
    }
}
