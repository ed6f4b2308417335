/*
 * Checks the price, time and legs of a trip from home to the lake by each way of moving. The road
 * is 100 by land, 60 by boat and 40 by land, so 140 units cost energy or fuel and the boat costs
 * neither. Tests start a trip with MoveToPoint, let time pass with Wait, and compare the road's
 * parts with what was spent. For rides, GiveMount replaces the player's transport and records its
 * fuel.
 */
using System.Runtime.CompilerServices;
using Murvel.Model.Core;
using Murvel.Model.Places;
using static Murvel.Model.Places.GlobalMapMovementType;

namespace Murvel.Model.Tests.Places;

public class TravelTests
{
    /// <summary>
    /// xUnit creates the class anew for each test, so each starts at home with 10 energy.
    /// </summary>
    private readonly TestWorld _test = MapFixture.Start();

    /// <summary>
    /// Goes through the world on each use, so no test holds on to an object from before a reload.
    /// </summary>
    private GlobalMapMovement Movement => _test.World.GlobalMapMovement;

    private GlobalMapLocationDescription Lake => _test.References.GlobalMapLocations[MapFixture.Lake];

    private IEnumerable<(GlobalMapMovementType, float)> Parts =>
        Movement.RoadModel.GetRoadParts().Select(part => (part.MovementType, part.Distance));

    [Fact]
    public void RunCostsEnergyForTheLandAndGoesOnOverAReload()
    {
        // Running covers 4 * 5 = 20 units for one energy, so 140 cost 7. The time is 140 / 4 + 60
        // / 2 = 65 seconds.
        Assert.Equal((7, 65), (Movement.GetRunEnergyPrice(Lake), Movement.GetTimeToLocation(Lake, Run)));
        Movement.MoveToPoint(Lake, Run);
        Assert.Equal(3, Movement.Energy);

        // The first run takes 25 seconds, so after 30 the player is on the boat: the trip went on
        // while the game was closed.
        _test.Reload(secondsAway: 30);
        Assert.Equal([(Run, 100), (Boat, 60), (Run, 40)], Parts);
        Assert.Equal((Boat, 40), (Movement.RoadModel.GetCurrentRoadPart()?.MovementType, Movement.RoadModel.GetRemainingDistance()));
        var arrivals = 0;
        Movement.RoadModel.OnArrived += () => arrivals++;
        // Makes 64 seconds in all, one short of the arrival.
        _test.Wait(34);
        Assert.False(Movement.IsNear(Lake.Id));
        _test.Wait(1);
        // One more update after the 65 seconds are full, to show that the arrival is announced a
        // single time.
        _test.Wait(1);
        Assert.Equal((true, 1), (Movement.IsNear(Lake.Id), arrivals));
    }

    [Fact]
    public void APlaceWithoutAnEventLiesAtThePointOfItsId()
    {
        // The fixture has no event at the field, so the place has no point on this map and is no
        // distance away.
        Assert.Equal(0, Movement.GetTimeToLocation(_test.References.GlobalMapLocations[MapFixture.Field], Walk));

        var test = new TestWorld($$""" { "global_map_points": { "{{MapFixture.Field}}": { "region": "main" } } } """);
        var point = test.World.GlobalMapMovement.DistanceCalculator.GetLocationPoint(test.References.GlobalMapLocations[MapFixture.Field]);
        Assert.Equal(MapFixture.Field, point.Id);
    }

    [Fact]
    public void TheWorldMapKnowsWhereEachPlaceLies()
    {
        Assert.Empty(TestContent.Check(WorldMapDesign.Tables));
        // Only the point of home gets a wrong id. If the replaced text ever changes in the design,
        // Replace does nothing and Single fails for want of a problem.
        var problem = Assert.Single(TestContent.Check(WorldMapDesign.Tables.Replace("\"id\": \"${place.id}\"", "\"id\": \"${place.id == 'home' ? 'hom' : place.id}\"")));
        Assert.Contains("'home' has neither a point", problem.ToString());
    }

    [Fact]
    public void ARefillTellsWhatWasLeftAndAnAdvertNeverOverfills()
    {
        var full = Movement.EnergyMax;
        _test.SetEnergy(full - 1);
        Movement.TakeEnergyOfAdvert();
        Assert.Equal((full, 1), (Movement.Energy, (int)_test.Player.Resources["ads_count"].Amount));
        _test.SetEnergy(3);
        // The tuple is evaluated from left to right: the refill returns the 3 that were left, and
        // only then is the full amount read.
        Assert.Equal((3, full), (Movement.RefillEnergy(), Movement.Energy));
    }

    [Fact]
    public void SpeedupKeepsWhatWasWalked()
    {
        Movement.MoveToPoint(Lake, Walk);
        _test.Wait(25);
        var done = false;
        Movement.TrySpeedupFromWalkToRun(() => done = true);
        // The first leg is split where the player stands: 25 walked and 75 still to go. The land
        // left is 115 units, 5.75 energy rounded up to 6, which leaves 4.
        Assert.Equal([(Walk, 25), (Run, 75), (Boat, 60), (Run, 40)], Parts);
        Assert.Equal((true, 4, false), (done, Movement.Energy, Movement.IsWalking));
        // The running legs take 75 / 4 = 18.75 and 40 / 4 = 10 seconds, with 30 on the boat
        // between them.
        Assert.Equal(_test.Clock.Now + 18.75 + 30 + 10, Movement.RoadModel.GetArrivalTs(), 0.01);
    }

    /// <summary>
    /// The price is 7 for 140 units. With 6 the player goes on walking and keeps all of it; there
    /// is no partial speedup.
    /// </summary>
    [Theory]
    [InlineData(7, true)]
    [InlineData(6, false)]
    public void SpeedupNeedsTheWholePrice(int energy, bool isRun)
    {
        _test.SetEnergy(energy);
        Movement.MoveToPoint(Lake, Walk);
        Movement.TrySpeedupFromWalkToRun(null);
        Assert.Equal((isRun, isRun ? 0 : energy), (!Movement.IsWalking, Movement.Energy));
    }

    [Fact]
    public void WalkFromHomeCanBeGivenUp()
    {
        Movement.MoveToPoint(Lake, Walk);
        // Returns the destination that was given up, and null once there is no walk to cancel.
        Assert.Same(Lake, Movement.CancelWalk());
        Assert.True(Movement.IsNearHomeLocation);
        Assert.Null(Movement.CancelWalk());
    }

    [Theory]
    [InlineData(Ride)]
    [InlineData(Wagon)]
    public void TripSpendsNoMoreFuelThanItsLandCosts(GlobalMapMovementType type)
    {
        var spent = GiveMount(fuel: 30);
        Movement.MoveToPoint(Lake, type);
        Assert.Equal([(type, 100), (Boat, 60), (type, 40)], Parts);
        // 140 units at 12 to one of fuel are 11.67, charged as 12 in a single payment, although
        // the mount has 30.
        Assert.Equal([12], spent);
        Assert.Equal((true, 10), (_test.Player.Transport.IsHorsebackLocationEnter(), Movement.Energy));
    }

    [Fact]
    public void RideEndsOnFootWhereTheFuelEnds()
    {
        var spent = GiveMount(fuel: 2.9f);
        Movement.MoveToPoint(Lake, Ride);
        // Only whole units of fuel are used: 2 of the 2.9 carry the rider 24 units. The remaining
        // land is walked, including the stretch after the boat.
        Assert.Equal([(Ride, 24), (Walk, 76), (Boat, 60), (Walk, 40)], Parts.Select(part => (part.Item1, MathF.Round(part.Item2))));
        Assert.Equal([2], spent);
        Assert.False(_test.Player.Transport.IsHorsebackLocationEnter());
    }

    /// <summary>
    /// After 25 units of walking 115 remain, which is 9.58 of fuel, rounded up to 10. With 9 the
    /// walk continues and nothing is spent.
    /// </summary>
    [Theory]
    [InlineData(10, true)]
    [InlineData(9, false)]
    public void RidingTheRestOfAWalkCostsFuelForThatRest(float fuel, bool rides)
    {
        var spent = GiveMount(fuel);
        Movement.MoveToPoint(Lake, Walk);
        _test.Wait(25);
        Assert.Equal((rides, !rides), (Movement.TrySpeedupFromWalkToRide(), Movement.IsWalking));
        Assert.Equal(rides ? 10 : 0, spent.Sum());
    }

    [Fact]
    public void PlayersOwnTransportTakesNobodyAnywhere()
    {
        // Without GiveMount the player has a transport that is refused for lack of fuel, which is
        // a different answer from having none.
        Assert.Equal(CheckRideResult.NotEnoughFuel, Movement.CheckRideToPoint(Lake, _test.Player.Transport, false, 0, true));
        Assert.Equal(CheckRideResult.NoTransport, Movement.CheckRideToPoint(Lake, null, false, 0, true));
        ExpectedLog.Error("Inactive transport in spend fuel");
        Movement.MoveToPoint(Lake, Wagon);
        // All 140 units of land are left to be walked, although the trip was asked for by wagon;
        // the wagon is still registered at the lake.
        Assert.Equal(140, Movement.RoadModel.GetRemainingWalkDistance());
        Assert.Equal((Lake.Id, false), (_test.Player.Wagon.GlobalMapLocationId, Movement.TrySpeedupFromWalkToRide()));
    }

    /// <summary>
    /// With the wagon the full 12 are needed, as it cannot be left halfway. A rider may finish on
    /// foot, so 11 will do, but 0.5 is less than one whole unit and gets nowhere.
    /// </summary>
    [Theory]
    [InlineData(12, true, CheckRideResult.Avalable)]
    [InlineData(11, true, CheckRideResult.NotEnoughFuel)]
    [InlineData(11, false, CheckRideResult.Avalable)]
    [InlineData(0.5f, false, CheckRideResult.NotEnoughFuel)]
    public void WagonNeedsFuelForTheWholeWay(float fuel, bool withWagon, CheckRideResult expected) =>
        Assert.Equal(expected, Movement.CheckRideToPoint(Lake, new Mount(fuel, _test.World), withWagon, 0, checkEvent: true));

    [Fact]
    public void RoadToAPointThatIsGoneIsDropped()
    {
        Movement.MoveToPoint(Lake, Walk);
        _test.Profile.Player.GlobalMap.Road.Road[1].TargetPoint = "sunken";
        _test.Reload();
        // Instead of leaving the player on a broken road, the reload puts them at its destination.
        Assert.True(Movement.IsNear(Lake.Id));
    }

    /// <summary>The game has no way to give the player a mount, so the test reaches in.</summary>
    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = $"<{nameof(Player.Transport)}>k__BackingField")]
    private static extern ref TransportModel TransportOf(Player player);

    /// <returns>Each amount of fuel that is spent from now on.</returns>
    private List<float> GiveMount(float fuel)
    {
        // The list is filled by the handler after it has been returned, so a test takes it before
        // the trip and reads it afterwards.
        List<float> spent = [];
        (TransportOf(_test.Player) = new Mount(fuel, _test.World)).OnSpendFuel += spent.Add;
        return spent;
    }

    /// <summary>Covers 12 units of the map on one of fuel.</summary>
    private sealed class Mount(float fuel, World world) : TransportModel([], world)
    {
        public override bool IsActive => true;

        /// <summary>
        /// Stays at the starting amount whatever is spent; spending shows only through OnSpendFuel.
        /// </summary>
        public override float FuelAmount => fuel;

        /// <summary>
        /// The same with and without a wagon, so the trips by Ride and by Wagon cost equal fuel.
        /// </summary>
        public override float GetSecondsPerFuel(bool withWagon, int wagonTier) => 10;
    }
}
