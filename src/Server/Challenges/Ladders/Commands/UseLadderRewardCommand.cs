using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Server.Shop;
using Murvel.Shared.Network;

namespace Murvel.Server.Challenges;

/// <summary>Claims a season's prize. Claimed again, it answers the same and pays nothing.</summary>
public sealed class UseLadderRewardCommand(EconomyStore economy) : EconomyCommand(economy, CommandType.use_ladder_reward)
{
    protected override JsonObject Run(PlayerAccount player, CommandRequest request)
    {
        Ladder.Claim(player, request.Id("ladderId"));
        return Reply.Ok(("wallets", player.Wallet.Describe()));
    }
}
