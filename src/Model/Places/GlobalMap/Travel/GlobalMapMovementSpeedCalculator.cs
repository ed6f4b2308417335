/*
 * Picks a speed for each way of travelling from the map's settings, the tutorial state and the
 * mount; GlobalMapRoadModel stores it in each part it creates.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>The player's speeds on the global map, in its units a second.</summary>
public sealed class GlobalMapMovementSpeedCalculator(GlobalMapCommonDescription description, World world)
{
    /// <summary>
    /// A discount of 0.2 divides MaxSpeed by 0.8, which makes it 1.25 times as fast. The clamp
    /// keeps the divisor above zero, and a negative discount slows nobody.
    /// </summary>
    public float GetRunSpeed() => world.Tutorial.HardTutorialComplete
        ? description.MaxSpeed / Math.Clamp(1 - world.Player.ClanBuildingPassiveBonuses.TravelDiscount, 0.01f, 1)
        : description.MaxSpeedTutorial;

    /// <summary>
    /// Ride and Wagon without an active mount fall through to 0.
    /// </summary>
    public float GetSpeed(GlobalMapMovementType type) => type switch
    {
        GlobalMapMovementType.Walk => description.MinSpeed,
        GlobalMapMovementType.Run => GetRunSpeed(),
        GlobalMapMovementType.Boat => description.BoatSpeed,
        GlobalMapMovementType.Ride or GlobalMapMovementType.Wagon when world.Player.Transport is { IsActive: true } transport =>
            transport.GetRideSpeed(withWagon: type == GlobalMapMovementType.Wagon),
        _ => 0,
    };
}
