/*
 * Grants the free VIP time and a gift once per account, and describes the player's VIP state in
 * either case.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Shop;

/// <summary>Starts the one trial that an account has.</summary>
public sealed class ApplyFreeVipCommand(EconomyStore economy) : EconomyCommand(economy, CommandType.apply_free_vip)
{
    protected override JsonObject Run(PlayerAccount player, CommandRequest request)
    {
        if (request.Text("vip_id") != VipTimes.Global)
            throw new CommandException(CommandException.Missing);

        // Books an amount of 0, just to mark the trial as used: a repeated request gets false
        // here, extends nothing and hears "exists".
        var isNew = player.Wallet.Book("free_vip", VipTimes.Global, 0);
        if (isNew)
        {
            player.Vips.Extend(VipTimes.Global, player.References.ServerVip.FreeTime, isFree: true);
            player.Vips.SendGift();
        }

        return new JsonObject { ["result"] = isNew ? "ok" : "exists", ["data"] = player.Vips.Describe() };
    }
}
