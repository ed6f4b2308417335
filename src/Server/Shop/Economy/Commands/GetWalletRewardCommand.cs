/*
 * Passes "reward_id" to ShopPacks.ClaimDaily as a pack id and builds the answer from its result:
 * false within the cooldown, an exception for a pack that isn't a daily reward.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Shop;

/// <summary>Grants a daily pack.</summary>
public sealed class GetWalletRewardCommand(EconomyStore economy) : EconomyCommand(economy, CommandType.get_wallet_reward)
{
    protected override JsonObject Run(PlayerAccount player, CommandRequest request) =>
        player.Wallet.Answer(player.Packs.ClaimDaily(request.Id("reward_id")));
}
