/*
 * Turns the public id of the request into an account's uid, loads that player's public profile as
 * JSON text, and adds the clan and the ladder places to the parsed object before it is sent. An
 * unknown public id and an absent or empty profile get the same error, so the caller can't tell
 * which it was.
 */
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;
using Murvel.Server.Challenges;
using Murvel.Server.Shop;
using Murvel.Shared.Network;

namespace Murvel.Server.Core;

/// <summary>Shows one player to another: what anybody could see who met them, their clan, and their places in the ladders.</summary>
public sealed class GetPublicProfileViewCommand(Database database, ProfileStore profiles, EconomyStore economy) : ICommand
{
    public CommandType Name => CommandType.get_public_profile_view;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        var publicUid = request.Id("public_uid");
        var uid = await database.RunAsync(sql => sql.Value<string>($"SELECT uid FROM public_uids WHERE public_uid = {publicUid}"));
        if (uid is null || await profiles.FindPublicAsync(uid) is not { Length: > 0 } saved)
            return Reply.Error(CommandException.Missing);

        var profile = JsonNode.Parse(saved)!.AsObject();
        profile["public_uid"] = publicUid;
        // SingleOrDefault throws on a second row, so this relies on a player being in one clan at
        // most. Without a clan the key "clan_info" isn't set here.
        if (await database.RunAsync(sql => sql.Query(
            $"SELECT clans.* FROM clans JOIN clan_members ON clan_id = id WHERE uid = {uid}", DescribeClan).SingleOrDefault()) is { } clan)
            profile["clan_info"] = clan;
        profile["ladder_activities"] = await economy.RunAsync(uid, player => new JsonObject(Ladder.All(player).Select(DescribePlace)));
        return Reply.Ok(("data", profile));
    }

    private static JsonObject DescribeClan(SqliteDataReader row)
    {
        return new JsonObject
        {
            ["name"] = row.GetString(row.GetOrdinal("name")),
            ["clan_icon"] = new JsonObject
            {
                ["flag_id"] = Number("flag"), ["flag_color_id"] = Number("flag_color"),
                ["emblem_id"] = Number("emblem"), ["emblem_color_id"] = Number("emblem_color"),
            },
        };

        int Number(string column) => row.GetInt32(row.GetOrdinal(column));
    }

    private static KeyValuePair<string, JsonNode?> DescribePlace(Ladder ladder)
    {
        var season = ladder.Describe(ladder.CurrentSeason);
        // The ladder's id becomes the property name in "ladder_activities", so the ladders of one
        // player must have different ids.
        return new(ladder.Id,
            new JsonObject { ["division"] = season.Division, ["place"] = season.MyScore.Place, ["score"] = season.MyScore.Score });
    }
}
