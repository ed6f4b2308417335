/*
 * Builds the reply that the arena's commands share. The level is read from the profile first,
 * because the economy work that follows takes a plain, not an async, function. In there the
 * ladder's current season and the level choose the preset, and Add lets a subclass put more into
 * the reply before it is returned.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Server.Shop;
using Murvel.Shared.Network;

namespace Murvel.Server.Challenges;

/// <summary>Answers with the arena's programme, which suits the player's level, and its scores.</summary>
public abstract class CanyonChallengeCommand(EconomyStore economy, ProfileStore profiles, CommandType name) : ICommand
{
    public CommandType Name => name;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        var level = await profiles.ReadPlayerAsync(request.Account.Uid, PublicProfile.LevelOf, PublicProfile.Parts);
        return await economy.RunAsync(request, player =>
        {
            var (references, ladder) = (player.References, Ladder.Find(player, player.References.LadderSystem.CanyonLadderViewId));
            var reply = Reply.Ok(
                ("preset_id", references.CanyonChallengeDescription.GetPreset(ladder.CurrentSeason, level).PresetId),
                ("scores_config", RecordJson.Write(references.LadderScores.CanyonData)));
            Add(reply, ladder);
            return reply;
        });
    }

    /// <summary>
    /// Adds nothing by default, which suffices for a command that only tells the configuration.
    /// </summary>
    protected virtual void Add(JsonObject reply, Ladder ladder)
    {
    }
}
