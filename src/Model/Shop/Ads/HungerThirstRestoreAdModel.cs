/*
 * Copies both restore amounts from the description once, at construction, and hands the
 * description, placement data and world on to the base ad model.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>Rations the ad that restores hunger and thirst.</summary>
public sealed class HungerThirstRestoreAdModel(HungerThirstAdDescription description, AdPlacementData placementData, World world)
    : AbstractAdModel(description, placementData, world)
{
    public int HungerRestoreValue { get; } = description.HungerRestoreValue;

    public int ThirstRestoreValue { get; } = description.ThirstRestoreValue;
}
