using System.Text.Json.Nodes;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Core;

/// <summary>What other players get to see of a stored save. The save is the player's own word, so it may hold anything.</summary>
public static class PublicProfile
{
    private const int LongestName = 64;
    private const int MostAchievements = 16;

    /// <summary>Letters; far more than any player wears.</summary>
    private const int Longest = 100_000;

    /// <summary>The keys of the player's record from which it is made.</summary>
    public static string[] Parts { get; } = ["name", "character", "battlepasses", "data_version", "achievements"];

    public static string NameOf(RawNode player) => At(player, "name") is string { Length: <= LongestName } name ? name : string.Empty;

    public static int LevelOf(RawNode player) => At(player, "character", "mob_level") as int? ?? 0;

    /// <summary>The achievements that the player shows to others, with their stages.</summary>
    public static Dictionary<string, int> AchievementsOf(RawNode player) => (At(player, "achievements", "shared_achievements") as RawNode ?? [])
        .Where(shown => shown.Key.Length <= AccountStore.LongestName).Take(MostAchievements)
        .ToDictionary(shown => shown.Key, shown => At(shown.Value, "stage") as int? ?? 0);

    /// <summary>How far the player has come in the story.</summary>
    public static int StoryLevelOf(RawNode player) => At(player, "battlepasses", "story_battlepass", "battlepass", "level") as int? ?? 0;

    /// <param name="variantId">The season, of which the save knows the last; empty for the story.</param>
    public static int PassLevelOf(RawNode player, string passId, string variantId)
    {
        if (variantId.Length == 0)
            return StoryLevelOf(player);
        var pass = At(player, "battlepasses", "battlepass_cyclics", passId, "battlepass");
        return At(pass, "variant_id") as string == variantId ? At(pass, "level") as int? ?? 0 : 0;
    }

    /// <summary>Empty for what is no profile.</summary>
    public static string Write(RawNode player) =>
        player.Count > 0 && Describe(player).ToJsonString() is { Length: <= Longest } text ? text : string.Empty;

    private static JsonObject Describe(RawNode player) => new()
    {
        ["build_version"] = At(player, "data_version", "build_version") as string ?? string.Empty,
        ["player"] = new JsonObject
        {
            ["nickname"] = NameOf(player),
            ["level"] = LevelOf(player),
            ["health"] = At(player, "character", "stats", "health", "amount") as int? ?? 0,
            ["customization"] = Copy(At(player, "character", "customization") as RawNode ?? []),
            ["equip"] = DescribeEquip(At(player, "character", "equip") as RawList ?? []),
        },
        ["achievements"] = Copy(At(player, "achievements", "shared_achievements") as RawNode ?? []),
    };

    /// <summary>Clients expect only the cells that hold something.</summary>
    private static JsonArray DescribeEquip(RawList inventories) =>
    [
        .. inventories.Select(JsonNode (inventory) => new JsonObject
        {
            ["id"] = At(inventory, "id") as string ?? string.Empty,
            ["cells"] = new JsonObject((At(inventory, "cells") as RawNode ?? [])
                .Where(cell => At(cell.Value, "stack") is RawNode)
                .Select(cell => KeyValuePair.Create(cell.Key, Copy(cell.Value)))),
        }),
    ];

    private static object? At(object? node, params ReadOnlySpan<string> path)
    {
        foreach (var key in path)
            node = (node as RawNode)?.GetValueOrDefault(key);
        return node;
    }

    private static JsonNode? Copy(object? tree) => JsonNode.Parse(JSONUtil.ToJsonText(tree, minify: true));
}
