/*
 * Starts and cancels trips between map locations and answers what a trip would cost in energy,
 * fuel and seconds. MoveToPoint takes the payment, makes the destination the current map location,
 * builds the road and raises MoveStarted. It doesn't test whether the trip is allowed or
 * affordable: CheckMoveToPoint, CheckRideToPoint and the price methods answer that beforehand.
 * Distances come from DistanceCalculator, speeds from SpeedCalculator or the transport, and prices
 * are rounded up to whole units.
 */
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Places;

/// <content>Timed travel along a road, and the energy and fuel that it costs.</content>
public sealed partial class GlobalMapMovement
{
    /// <summary>
    /// Generated by Init; until then it is 0.
    /// </summary>
    private int _freeRunningUntilLevel;

    public event Action? MoveStarted;

    public int Energy => (int)_world.Player.Energy.Amount;

    public int EnergyMax => (int)_world.Player.Energy.MaxAmount;

    public bool IsWalking => RoadModel.IsMoving() && RoadModel.CanSpeedupFromWalkToRun();

    /// <summary>Only a walk that began at home can be given up.</summary>
    public bool CanCancelWalk => IsWalking && LastGlobalMapLocationDescription.Id == HomeLocationId;

    /// <summary>
    /// The bound itself is excluded: with 5, levels below 5 run free and level 5 pays.
    /// </summary>
    private bool IsRunningFree => _world.Player.BattlepassLevel < _freeRunningUntilLevel;

    private TransportModel Transport => _world.Player.Transport;

    /// <summary>
    /// What is left of the distance over the speed: from 40 to 100 at speed 10 gives 6. The speed
    /// must not be 0, and a position past the distance gives a negative time.
    /// </summary>
    public static float CalcWaitTime(float speed, float distance, float position) => (distance - position) / speed;

    /// <summary>
    /// During a trip the current map location is already its destination, so comparing places isn't
    /// enough and the road is asked too.
    /// </summary>
    public bool CheckMoveToPoint(GlobalMapLocationDescription destination) =>
        !IsInsideLocation && !RoadModel.IsMoving() && destination != GlobalMapLocationDescription;

    /// <summary>The destination is the current map location from now on; the road tells when the player arrives.</summary>
    /// <param name="energyOvercap">Energy that was just bought beyond the maximum.</param>
    public void MoveToPoint(GlobalMapLocationDescription destination, GlobalMapMovementType type, int energyOvercap = 0)
    {
        var source = GlobalMapLocationDescription;
        Events.ResumeEvent(source);
        // A run is priced from the current map location, so it must be paid before
        // GoToFirstLevelOf changes that. The ride below is given its source and can wait.
        if (type == GlobalMapMovementType.Run)
            SpendEnergy(GetRunEnergyPrice(destination), energyOvercap);

        GoToFirstLevelOf(destination);
        // Stays set until LeaveCurrentLocation clears it, so it also covers the stay at the
        // destination.
        _data.IsFirstLocationEnter = true;
        var withWagon = type == GlobalMapMovementType.Wagon;
        var rideDistance = withWagon || type == GlobalMapMovementType.Ride ? SpendFuelOnTrip(source, destination, withWagon) : 0;
        RoadModel.MakeRoad(source, destination, type, rideDistance);
        GlobalMapDescription.CommonStartWalkPlayerReward?.Award(_world.Player, _world);
        _world.Player.Wagon.PlayerMoveToPoint(destination.Id, withWagon);
        MoveStarted?.Invoke();
    }

    /// <returns>The destination that was given up; null if the walk can't be.</returns>
    public GlobalMapLocationDescription? CancelWalk()
    {
        if (!CanCancelWalk)
            return null;

        // ChangeLocation swaps the two places: the destination that was given up becomes the last
        // one, which is why the value returned below is that destination and not home.
        GoToFirstLevelOf(LastGlobalMapLocationDescription);
        RoadModel.CancelRoad();
        return LastGlobalMapLocationDescription;
    }

    /// <summary>
    /// The overcap pays first. With 100 of 100, a price of 120 and an overcap of 30, 100 - (120 -
    /// 30) leaves 10; a price of 20 would give 110, which is cut to 100. There is no floor at 0, so
    /// the caller must make sure that the energy suffices.
    /// </summary>
    public void SpendEnergy(int price, int overcap)
    {
        var before = Energy;
        _world.Player.Energy.Amount = Math.Min(EnergyMax, before - (price - overcap));
        GameLog.Info($"Energy spend for run, now {Energy} = was {before} - price {price} + overcap {overcap}");
    }

    public int GetRunEnergyPrice(GlobalMapLocationDescription destination) =>
        GetRunEnergyPrice(DistanceCalculator.GetLocationPoint(destination));

    public int GetRunEnergyPrice(GlobalMapPointDescription point) => IsRunningFree ? 0 : EnergyToRun(LandDistanceTo(point));

    /// <summary>Seconds.</summary>
    public int GetTimeToLocation(GlobalMapLocationDescription destination, GlobalMapMovementType type) =>
        GetTimeToLocation(DistanceCalculator.GetLocationPoint(destination), type);

    /// <summary>Seconds.</summary>
    public int GetTimeToLocation(GlobalMapPointDescription point, GlobalMapMovementType type)
    {
        // LandDistanceTo leaves the sea link out, so it is added here at boat speed. Land of 300
        // at speed 10 and a link of 50 at boat speed 20 take 32.5, given as 33.
        var atSea = DistanceCalculator.GetLinkDistance(DistanceCalculator.GetLocationPoint(GlobalMapLocationDescription), point);
        return Ceiling(LandDistanceTo(point) / SpeedCalculator.GetSpeed(type) + (atSea > 0 ? atSea / GlobalMapDescription.BoatSpeed : 0));
    }

    /// <summary>
    /// A place where only the wagon can be visited has no deadline, nor has one without an event.
    /// Otherwise the event must last longer than the trip; equal times aren't enough.
    /// </summary>
    public bool HaveEnoughTimeToGetToLocation(string mapLocationId, GlobalMapMovementType type)
    {
        var location = _world.References.GlobalMapLocations[mapLocationId];
        return IsWagonLocation(location)
            || location.GlobalMapEventId is not { } eventId
            || Events.GetEventTime(eventId) > GetTimeToLocation(location, type);
    }

    public int GetRidePrice(GlobalMapLocationDescription destination, TransportModel? transport, bool withWagon, int wagonTier) =>
        GetRidePrice(GlobalMapLocationDescription, destination, transport, withWagon, wagonTier);

    /// <summary>
    /// Rounded up to whole fuel: a distance of 100 costs 5 at a range of 20 per fuel, and 4 at 30.
    /// Null transport gives 0, which doesn't mean a free ride, so CheckRideToPoint tests for null
    /// itself.
    /// </summary>
    public int GetRidePrice(
        GlobalMapLocationDescription source, GlobalMapLocationDescription destination, TransportModel? transport, bool withWagon,
        int wagonTier) =>
        transport is null
            ? 0
            : Ceiling(DistanceCalculator.GetDistance(source, destination) / transport.GetRangePerFuel(withWagon, wagonTier));

    /// <param name="checkEvent">Whether the player must arrive before the destination's event ends.</param>
    public CheckRideResult CheckRideToPoint(
        GlobalMapLocationDescription destination, TransportModel? transport, bool withWagon, int wagonTier, bool checkEvent)
    {
        if (transport is null)
            return CheckRideResult.NoTransport;

        var fuel = transport.FuelAmount;
        var isFuelled = fuel >= GetRidePrice(destination, transport, withWagon, wagonTier);
        // A ride needs at least 1 fuel, even at a price of 0. With the wagon the fuel must last
        // the whole way, while a rider alone may finish on foot.
        if (fuel < 1 || (withWagon && !isFuelled))
            return CheckRideResult.NotEnoughFuel;

        var distance = DistanceCalculator.GetDistance(GlobalMapLocationDescription, destination);
        // With distance 100, fuel 3 and range 20 per fuel, 40 remain. When the fuel suffices this
        // is 0 or less and isn't used.
        var onFoot = distance - fuel * transport.GetRangePerFuel(withWagon, wagonTier);
        // Without a deadline, the rest has to be runnable on a full store of energy, not on what
        // the player has now.
        if (!checkEvent || destination.GlobalMapEventId is not { } eventId)
            return isFuelled || EnergyToRun(onFoot) <= EnergyMax ? CheckRideResult.Avalable : CheckRideResult.NotEnoughFuel;

        // Against a deadline the rest counts at MinSpeed and energy plays no part: 3 fuel of 5
        // seconds each and a rest of 40 at speed 2 make 35 seconds.
        var seconds = isFuelled
            ? Ceiling(distance / transport.GetRideSpeed(withWagon))
            : fuel * transport.GetSecondsPerFuel(withWagon, wagonTier) + Ceiling(onFoot / GlobalMapDescription.MinSpeed);
        return Events.GetEventTime(eventId) > seconds ? CheckRideResult.Avalable : CheckRideResult.NotEnoughTime;
    }

    /// <summary>What can't be had at any price, such as a ride without speed, comes out as the largest number.</summary>
    private static int Ceiling(double value) => (int)Math.Ceiling(value);

    private float LandDistanceTo(GlobalMapPointDescription point) =>
        DistanceCalculator.GetDistance(DistanceCalculator.GetLocationPoint(GlobalMapLocationDescription), point, countLinkDistance: false);

    /// <summary>
    /// Takes no account of free running; GetRunEnergyPrice settles that before it calls this.
    /// </summary>
    private int EnergyToRun(float distance) =>
        Ceiling((double)(distance / SpeedCalculator.GetRunSpeed()) / GlobalMapDescription.SecondsPerEnergy);

    /// <returns>The distance that the fuel lasts.</returns>
    private float SpendFuelOnTrip(GlobalMapLocationDescription source, GlobalMapLocationDescription destination, bool withWagon)
    {
        if (!Transport.IsActive)
        {
            GameLog.Error($"Inactive transport in spend fuel {Transport}");
            return 0;
        }

        var tier = _world.Player.Wagon.GetWagonBuilding()?.Description.Tier ?? 0;
        var price = GetRidePrice(source, destination, Transport, withWagon, tier);
        // Takes what there is when the fuel falls short, and the ride then ends before the trip
        // does: at 20 per fuel, 3 of the 5 needed cover 60 of 100.
        var spent = Math.Min((int)Transport.FuelAmount, price);
        SpendFuel(spent, withWagon, tier);
        if (spent == price)
            Transport.SetHorsebackLocationEnter();
        // May exceed the trip, as the price was rounded up: 4 fuel at 30 give 120 for a distance
        // of 100.
        return spent * Transport.GetRangePerFuel(withWagon, tier);
    }

    private void SpendFuel(int amount, bool withWagon, int wagonTier)
    {
        Transport.SpendFuel(amount);
        // FuelAmount is read after the spending, so the log adds the amount back to show the
        // earlier value.
        var (load, left) = (withWagon ? $"with wagon tier {wagonTier}" : "without wagon", Transport.FuelAmount);
        GameLog.Info($"Fuel spend for ride {load}, now {left} = was {left + amount} - price {amount}");
    }
}
