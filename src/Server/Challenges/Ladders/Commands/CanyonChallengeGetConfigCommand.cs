using System.Text.Json.Nodes;
using Murvel.Model.Core;
using Murvel.Server.Core;
using Murvel.Server.Shop;
using Murvel.Shared.Network;

namespace Murvel.Server.Challenges;

/// <summary>Tells the arena's programme and scores.</summary>
public sealed class CanyonChallengeGetConfigCommand(EconomyStore economy) : EconomyCommand(economy, CommandType.canyon_challenge_get_config)
{
    public static JsonObject Describe(References references, Ladder ladder) => Reply.Ok(
        ("preset_id", RunScores.GetPreset(references, ladder.CurrentSeason).PresetId),
        ("scores_config", RecordJson.Write(references.LadderScores.CanyonData)));

    protected override JsonObject Run(PlayerAccount player, CommandRequest request) =>
        Describe(player.References, Ladder.Find(player, player.References.LadderSystem.CanyonLadderViewId));
}
