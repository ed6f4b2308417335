/*
 * Converts the flucts of characters and items in each top-level part of a save. Convert sends two
 * visitors through a part: TryConvertCharacter merges resistance into the other stats and, for
 * creatures in locations, caps the result; RenameItemFlucts moves two item modifiers to new keys.
 * ItemExchange calls ConvertFlucts as well, so pets in the shop follow the same arithmetic.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration64;

/// <summary>
/// "flucts" are what a character or an item has above its kind, in percent. Those of characters become whole numbers, and
/// what was added to resistance is shared between health and strength.
/// </summary>
internal static class Flucts
{
    /// <summary>The most that creatures in locations may have, by their rank.</summary>
    private static readonly int[] _fluctMaxByRankTable =
        [16, 17, 18, 19, 25, 26, 27, 28, 29, 35, 36, 37, 38, 39, 45, 46, 47, 48, 49, 55, 56, 57, 58, 59, 65];

    public static void Convert(RawNode data)
    {
        foreach ((string key, object? part) in data)
        {
            // Only characters that the player doesn't own are held to the limits.
            bool isLimited = key == "global_map_locations";
            if (part is RawNode node)
            {
                ItemWalker.Walk(
                    node,
                    new Visitor(["_t", "override_pet_rating_id"], character => TryConvertCharacter(character, isLimited)),
                    new Visitor(["flucts", "stack_flucts"], RenameItemFlucts));
            }
        }
    }

    /// <summary>
    /// Rounds first and splits afterwards, so no point is lost; an odd one goes to health. For
    /// 10.4, 7.6 and 5 the rounded values are 10, 8 and 5, and the result is 13 and 10.
    /// </summary>
    public static (int Health, int Strength) ConvertFlucts(float health, float strength, float resistance)
    {
        int shared = Round(resistance);
        int half = shared / 2;
        return (Round(health) + shared - half, Round(strength) + half);
    }

    /// <summary>
    /// Halves go to the nearest even number: 2.5 becomes 2 and 3.5 becomes 4.
    /// </summary>
    private static int Round(float value) => (int)Math.Round((double)value);

    private static bool TryConvertCharacter(RawNode node, bool isLimited)
    {
        if (!node.TryGetValue("_t", out object? kind) || kind is not "character")
        {
            // Nodes of another kind are not converted; they only lose a fixed rating.
            node.Remove("override_pet_rating_id");
            return false;
        }

        ConvertStats(node.TryGetNode("stats"));
        // Must follow ConvertStats, so that the cap includes the share from resistance. At rank 0,
        // health 12 and resistance 10 make 17, which is cut to 16.
        if (isLimited)
            LimitFlucts(node);
        return true;
    }

    private static void ConvertStats(RawNode stats)
    {
        var health = stats.TryGetNode("health");
        var strength = stats.TryGetNode("strength");
        var resistance = stats.TryGetNode("resistance");
        // Without any fluct, health and strength stay untouched, but resistance is removed all the
        // same.
        if (health.ContainsKey("fluct") || strength.ContainsKey("fluct") || resistance.ContainsKey("fluct"))
        {
            (int healthFluct, int strengthFluct) =
                ConvertFlucts(health.GetFloat("fluct"), strength.GetFloat("fluct"), resistance.GetFloat("fluct"));
            SetFluct(stats, "health", healthFluct);
            SetFluct(stats, "strength", strengthFluct);
        }

        stats.Remove("resistance");
    }

    /// <summary>
    /// Stores only positive values. A fluct of 0.4 that rounds to 0 loses its entry instead of
    /// keeping a zero.
    /// </summary>
    private static void SetFluct(RawNode stats, string stat, int fluct)
    {
        if (fluct > 0)
            stats.TryGetNode(stat)["fluct"] = fluct;
        else
            stats.TryGetNode(stat).Remove("fluct");
    }

    private static void LimitFlucts(RawNode character)
    {
        int rank = character.GetInt("rank");
        // The table covers ranks 0 to 24; characters of higher ranks keep what they have.
        if (rank >= _fluctMaxByRankTable.Length)
            return;

        foreach (string stat in (ReadOnlySpan<string>)["health", "strength"])
        {
            var node = character.TryGetPath("stats", stat);
            if (node.ContainsKey("fluct"))
                node["fluct"] = Math.Min(_fluctMaxByRankTable[rank], node.GetInt("fluct"));
        }
    }

    private static bool RenameItemFlucts(RawNode node)
    {
        // If a node has both keys, only "stack_flucts" is handled.
        string key = node.ContainsKey("stack_flucts") ? "stack_flucts" : "flucts";
        if (!node.ContainsKey(key))
            return false;

        var flucts = node.GetNode(key);
        Rename(flucts, "pocket_pet_fast_attack_damage_modifier", "satellite_barrier");
        Rename(flucts, "pocket_pet_resistance", "pocket_pet_face_damage_flat");
        return true;
    }

    /// <summary>
    /// The value stays the same and replaces one already stored under the new key; without the old
    /// key nothing changes.
    /// </summary>
    private static void Rename(RawNode node, string key, string newKey)
    {
        if (node.Remove(key, out object? value))
            node[newKey] = value;
    }
}
