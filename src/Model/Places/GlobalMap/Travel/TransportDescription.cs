/*
 * Reads the mount's settings once, at construction, and resolves the inventories through the
 * shared references. TransportModel draws its ride speeds and its list of accepted fuels from
 * here. The keys of the inventories must be whole numbers, as int.Parse throws on others, and each
 * must name a known inventory.
 */
using System.Globalization;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The player's mount on the global map.</summary>
public sealed class TransportDescription(RawNode node, References references)
{
    /// <summary>
    /// Passed as the fallback for both ride speeds, so without settings a wagon doesn't change the
    /// pace.
    /// </summary>
    private const float DefaultSpeed = 1.2f;

    public int InitialFuelAmount { get; } = node.GetInt("initial_fuel_amount");

    public string InitialMountPresetId { get; } = node.GetString("initial_mount_preset_id");

    /// <summary>By the index of the part.</summary>
    public IReadOnlyDictionary<int, InventoryDescription> Inventories { get; } = node.GetNode("inventories").Keys.ToDictionary(
        index => int.Parse(index, CultureInfo.InvariantCulture),
        index => references.Inventories[node.GetNode("inventories").GetString(index)]);

    public int MountStatToSecondsPerFuel { get; } = node.GetInt("mount_stat_to_seconds_per_fuel");

    /// <summary>By the wagon's tier.</summary>
    public IReadOnlyList<int> MountStatToSecondsPerFuelWagon { get; } = node.GetIntList("mount_stat_to_seconds_per_fuel_wagon");

    public float RideSpeed { get; } = node.GetFloat("ride_speed", DefaultSpeed);

    /// <summary>
    /// TransportModel.GetRideSpeed takes this instead of RideSpeed when the wagon comes along, and
    /// GlobalMapMovementSpeedCalculator passes it on for Wagon roads.
    /// </summary>
    public float RideSpeedWagon { get; } = node.GetFloat("ride_speed_wagon", DefaultSpeed);

    public string NotEnoughFuelStr { get; } = node.GetTerm("not_enough_fuel_str");

    /// <summary>By the id of the item that serves as fuel.</summary>
    public IReadOnlyDictionary<string, TransportFuelDescription> FuelBehaviors { get; } = node.GetNode("fuel_behaviors").ToDescriptions(
        (id, fuel) => new TransportFuelDescription(fuel.ExpectId<InventoryStackDescription>(id), fuel.GetInt("amount")));
}

/// <summary>How much fuel an item gives.</summary>
public sealed record TransportFuelDescription(string StackId, int Amount);
