/*
 * Picks a few fields out of a save and puts a default in place of whatever is missing or of the
 * wrong type, so a malformed save still gives a complete profile. Each lookup goes through At, and
 * whole subtrees are turned into JSON nodes by Copy.
 */
using System.Text.Json.Nodes;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Storage;

/// <summary>What other players get to see of a stored save. The save is the player's own word, so it may hold anything.</summary>
public static class PublicProfile
{
    private const int LongestName = 64;

    /// <summary>
    /// A name of 65 characters isn't cut to 64 but becomes empty.
    /// </summary>
    public static string NameOf(RawNode player) => At(player, "name") is string { Length: <= LongestName } name ? name : string.Empty;

    public static int LevelOf(RawNode player) => At(player, "character", "mob_level") as int? ?? 0;

    public static JsonObject Describe(RawNode player) => new()
    {
        ["build_version"] = At(player, "data_version", "build_version") as string ?? string.Empty,
        ["player"] = new JsonObject
        {
            ["nickname"] = NameOf(player),
            ["level"] = LevelOf(player),
            ["health"] = At(player, "character", "stats", "health", "amount") as int? ?? 0,
            ["customization"] = Copy(At(player, "character", "customization") as RawNode ?? []),
            ["equip"] = Copy(At(player, "character", "equip") as RawList ?? []),
        },
        ["achievements"] = Copy(At(player, "achievements", "shared_achievements") as RawNode ?? []),
    };

    /// <summary>
    /// Walks down key by key; a missing key or a value that isn't a RawNode turns the rest of the
    /// walk into null.
    /// </summary>
    private static object? At(object? node, params ReadOnlySpan<string> path)
    {
        foreach (var key in path)
            node = (node as RawNode)?.GetValueOrDefault(key);
        return node;
    }

    private static JsonNode? Copy(object tree) => JsonNode.Parse(JSONUtil.ToJsonText(tree, minify: true));
}
