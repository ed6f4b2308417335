/*
 * Replaces the entries of a character collection by the spawns listed in _charactersTable, sparing
 * only the invisible nexus. Rebuild collects the entries to keep, makes them the new items and
 * then adds the spawns of each avatar, which BuildCharacter turns into complete character entries.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration57;

/// <summary>Replaces the creatures that live at home by a fixed population.</summary>
internal static partial class HomeCreatures
{
    /// <summary>Stands in for the nexus where a character is needed: it stays.</summary>
    private const string InvisibleNexus = "mur_avatar_invisible_nexus";

    public static void Rebuild(RawNode characters, object? created)
    {
        var kept = new RawNode();
        var old = characters.TryGetNode("items");
        foreach (string key in old.Keys)
        {
            // A kept entry goes over under its old key, so anything that refers to it by that key
            // still finds it.
            if (old.GetNode(key).GetString("description_id") == InvisibleNexus)
                kept.Add(key, old[key]);
        }

        // This has to come before the loop, or the assignment would throw away the creatures just
        // added.
        characters["items"] = kept;
        foreach ((string avatarId, var spawns) in _charactersTable)
            ObjectCollection.Add(characters, [.. spawns.Select(spawn => BuildCharacter(avatarId, spawn, created))]);
    }

    /// <summary>
    /// The spawn supplies place, stats, level and gender, and the rest is the same for all. Both
    /// positions get the same value, so a creature begins at its initial place. Gender 0 leaves the
    /// customization empty.
    /// </summary>
    private static RawNode BuildCharacter(string avatarId, Spawn spawn, object? created) => ObjectBuilder.Entry(avatarId, new RawNode
    {
        ["_t"] = "character",
        ["avatar_id"] = avatarId,
        ["ts_create"] = created,
        ["inited_position"] = true,
        ["position"] = spawn.Position,
        ["initial_position"] = spawn.Position,
        ["rotation"] = ",265.09723,",
        ["stats"] = new RawNode
        {
            ["health"] = new RawNode { ["amount"] = spawn.Health, ["fluct"] = spawn.HealthFluct },
            ["strength"] = new RawNode { ["fluct"] = spawn.StrengthFluct },
            ["resistance"] = new RawNode { ["fluct"] = spawn.ResistanceFluct },
            ["drop_power"] = new RawNode { ["amount"] = 1 },
        },
        ["inventories"] = new RawList { ObjectBuilder.BuildInventory("character", 10) },
        ["equip"] = new RawList { ObjectBuilder.BuildInventory("character_equip", 15) },
        ["mob_level"] = spawn.Level,
        ["customization"] = spawn.Gender > 0 ? new RawNode { ["gender"] = spawn.Gender } : new RawNode(),
        ["network"] = new RawNode(),
    });

    /// <param name="HealthFluct">What the creature has above its kind, in percent; so for strength and resistance.</param>
    private readonly record struct Spawn(
        string Position, int Health, double HealthFluct, double StrengthFluct, double ResistanceFluct, int Level, int Gender);
}
