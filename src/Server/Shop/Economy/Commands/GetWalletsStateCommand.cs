/*
 * Answers with the wallet's standard reply and changes nothing itself; the commands that book gold
 * build their answers with the same method.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Shop;

/// <summary>Tells the gold and the timers.</summary>
public sealed class GetWalletsStateCommand(EconomyStore economy) : EconomyCommand(economy, CommandType.get_wallets_state)
{
    protected override JsonObject Run(PlayerAccount player, CommandRequest request) => player.Wallet.Answer();
}
