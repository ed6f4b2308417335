/*
 * Represents membership time, shown as a resource through the vip's view if it has one. Apply adds
 * no time itself; it records how the time was obtained and then calls for a sync.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>Seconds of a membership. The server adds them, so delivering them means asking for the memberships anew.</summary>
public sealed class ShopV2VipItemModel(ShopV2VipItemData data, VipDescription vip, World world)
    : ShopV2ResourceItemModel(data, vip.View?.ResourceView, world)
{
    public override int Amount => data.VipTime;
    public int VipAmount => Amount;

    public static ShopV2VipItemModel? ValidateAndBuild(ShopV2VipItemData data, World world) =>
        world.References.Vips.FindOrLog(data.VipId, $"Vip {data.VipId} not found for intent") is { } vip ? new(data, vip, world) : null;

    public override void Apply(ShopV2PackDescription? pack)
    {
        // Only a delivery that isn't free sets the bought-once mark, and it does so on the time of
        // Global, if there is one.
        if (IsFree(pack))
            World.Providers.Analytics.SendFreeVipTaken("free_vip");
        else
            World.Player.Vips.Global.Time?.SetWasBoughtOnce();
        World.Player.Vips.CallSyncStateRequired();
    }
}
