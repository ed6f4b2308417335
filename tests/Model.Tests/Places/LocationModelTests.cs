/*
 * Checks the life of a location: what a save and a new entry preserve, when it is made anew, and
 * how its layouts vary. The other tests query one that has been entered, for point sets, road
 * points and the stages of its cursed nexus. Enter builds a world from a design and takes the
 * player there; Reload goes through the save.
 */
using System.Numerics;
using Murvel.Model.Core;
using static Murvel.Model.Tests.Places.ProvingGround;

namespace Murvel.Model.Tests.Places;

public class LocationModelTests
{
    /// <summary>
    /// The cooldown of 3600 seconds is what the timer and expiry tests count from.
    /// </summary>
    private static readonly string Furnished = Design(
        Item(Loot(), 3, 4)
        + Item("""{ "type": "simple", "item_type": 13, "item_id": "survey_safe" }""", 6, 6)
        + Item("""{ "type": "point_of_interest", "item_type": 11, "group": "gate_west" }""", -20, 0)
        + Item("""{ "type": "point_of_interest", "item_type": 11, "group": "gate_east" }""", 20, 0)
        + Item("""{ "type": "point_of_interest", "item_type": 11, "group": "well" }""", 1, 0),
        """ "serializable_reset_cooldown": 3600, """);

    [Fact]
    public void KeptLocationComesBackAsItWasLeft()
    {
        var test = Enter(Furnished);
        var seed = test.Location.Seed;
        // Moved away from its designed place at 6, 6, so that a position taken from the design
        // instead of the save would show.
        test.Location.DragboxObjects.GetValues()[0].SetPosition(new Vector3(1, 0, 2));
        // The trigger must outlive the load even when set with save: false.
        test.Location.SetTrigger("bell", true, save: false);
        test.Location.TargetTriggers.Set("lever", true);
        test.Reload(secondsAway: 600);
        test.EnterLocation();

        var location = test.EnterLocation();
        Assert.Equal((seed, 2), (location.Seed, location.Version));
        Assert.Equal(new Vector3(3, 0, 4), Assert.Single(location.LootObjects.GetValues()).Position);
        Assert.Equal(new Vector3(1, 0, 2), Assert.Single(location.DragboxObjects.GetValues()).Position);
        Assert.True(location.CheckTrigger("bell") && location.TargetTriggers.Check("lever"));
        // Entering repeatedly must not add the designed points a second time.
        Assert.All(location.LocationPointSets.Values, points => Assert.Single(points));
        // 3600 - 600 = 3000: the timer runs on while away, and entering does not restart it.
        Assert.Equal((true, 3000), (location.TryGetSerializableResetTimer(out var seconds), seconds));
    }

    [Fact]
    public void PointSetsAreFoundByTheStartOfTheirGroup()
    {
        var location = Enter(Furnished).Location;
        Assert.Equal((true, 2), (location.TryGetLocationPointSets("gate", out var gates), gates.Count));
        // The well at 1, 0 is closer but lies outside the prefix. Of the two gates, the eastern
        // one is 18 away and the western one 22.
        Assert.True(location.TryGetLocationPointSetNearest("gate", new Vector3(2, 0, 0), out var nearest));
        Assert.Equal(20, nearest[0].X);
        Assert.False(location.TryGetLocationPointSetRand("tower", out _));
    }

    /// <summary>
    /// The cooldown ends at exactly 3600 seconds, and a kept location is the very same instance.
    /// </summary>
    [Theory]
    [InlineData(3599, true)]
    [InlineData(3600, false)]
    public void LocationIsMadeAnewOnEntryOnceItsTimeHasCome(int secondsAway, bool isKept)
    {
        var test = Enter(Furnished);
        var first = test.Location;
        test.Travel("home_from_load");
        test.Clock.Now += secondsAway;
        Assert.Equal(isKept, test.Travel("to_ground") == first);
    }

    [Fact]
    public void NoneOfTheLastFiveLayoutsComesAgain()
    {
        var test = Enter(Design());
        List<int> variants = [];
        for (var visit = 0; visit < 200; visit++)
        {
            // Without the removal the next entry would find the kept location and draw no new
            // layout.
            test.World.GlobalMap.RemoveLocation(Id, 0);
            var variant = test.EnterLocation().GenConditions.Seed;
            Assert.DoesNotContain(variant, variants.TakeLast(5));
            variants.Add(variant);
        }

        // The history holds just the last five, oldest first, as many as are barred from coming
        // again.
        Assert.Equal(variants.TakeLast(5), test.Profile.Player.VisitedLocations[Id].GenSeedHistory);
    }

    [Fact]
    public void FailedGenerationLeavesNoSeedBehind()
    {
        // An unknown loot id makes generation throw on entry. Neither the world nor the profile
        // may then hold a half-made location.
        var test = new TestWorld(Design(Item(Loot("no_such_box"), 0, 0)));
        Assert.Throws<DescriptionException>(() => test.Travel("to_ground"));
        Assert.Null(test.World.GlobalMap.GetLocation(Id, 0));
        Assert.Null(test.Profile.GlobalMapLocations[Id].Locations[Id].LocationGeneratedData);
    }

    /// <summary>
    /// The inner edge is excluded and the outer one included: 10 fails, 15 passes, and 16 passes
    /// only with countFar.
    /// </summary>
    [Theory]
    [InlineData(10, false, false)]
    [InlineData(15, false, true)]
    [InlineData(16, false, false)]
    [InlineData(16, true, true)]
    public void RoadPointLiesInTheRing(float distance, bool countFar, bool isFound)
    {
        var roads = Enter(Design()).Location.Roads;
        // The height of 50 must not count towards the distance. The second point has X = 0, so
        // picking it would fail the comparison.
        roads.AddRoadObject().AddPoints([new Vector3(distance, 50, 0), new Vector3(0, 0, 90)]);
        var found = roads.TryGetRandomPoint(Vector3.Zero, 10, 15, countFar, out var point);
        Assert.Equal((isFound, isFound ? distance : 0), (found, point.X));
    }

    /// <summary>
    /// Stages are percentages of the full 200: 75 lies at 150 and 45 at 90. One starts when the
    /// amount was above its mark and is now at or below it, so 150 to 140 starts none, and 160 to
    /// 80 starts only the first of the two it passes.
    /// </summary>
    [Theory]
    [InlineData(160, 140, 75)]
    [InlineData(150, 140, 0)]
    [InlineData(160, 80, 75)]
    [InlineData(140, 90, 45)]
    public void CursedNexusStartsTheFirstStageThatItCrosses(int before, int after, int stage)
    {
        var nexus = Enter(Design()).Location.CursedNexus;
        var started = 0;
        // Summed, so that two stages started at once would give 120 instead of passing unseen.
        nexus.OnStageStarted += (description, _) => started += description.Amount;
        nexus.AmountChanged(before, after, 200, Vector3.Zero);
        Assert.Equal(stage, started);
    }
}
