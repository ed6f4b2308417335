using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Server.Shop;
using Murvel.Shared.Network;

namespace Murvel.Server.Challenges;

/// <summary>Starts a run in the arena.</summary>
public sealed class CanyonChallengeStartCommand(EconomyStore economy) : EconomyCommand(economy, CommandType.canyon_challenge_start)
{
    protected override JsonObject Run(PlayerAccount player, CommandRequest request)
    {
        var ladder = Ladder.Find(player, player.References.LadderSystem.CanyonLadderViewId);
        var reply = CanyonChallengeGetConfigCommand.Describe(player.References, ladder);
        reply["challenge_id"] = ladder.StartRun();
        return reply;
    }
}
