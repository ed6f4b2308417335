/*
 * Wraps the saved ad data, so that changes made through the model land in the data object it was
 * given.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>What the profile remembers about ads.</summary>
public sealed class AdsSystemModel(AdsSystemData data, World world)
{
    public HungerThirstRestoreAdModel HungerThirstAdModel { get; } =
        new(world.References.AdsSystem.HungerThirstRestoreDescription, data.HungerThirstData, world);

    public bool IsRewardedAdRevenueInfoSent => data.IsRewardedAdRevenueInfoSent;

    /// <summary>
    /// Only ever sets the mark; nothing here clears it.
    /// </summary>
    public void SetRewardedRevenueSent() => data.IsRewardedAdRevenueInfoSent = true;
}
