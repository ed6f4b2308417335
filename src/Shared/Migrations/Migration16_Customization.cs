/*
 * Moves the player's own customization into the player's character, then has ItemWalker pass
 * characters to ProcessCharacter. That method gives each a fresh customization and copies a few
 * chosen keys into it, so whatever isn't copied is lost.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>
/// Keeps the looks of the player with the player's character, and of every other character only what can be seen: the
/// gender of a murvel.
/// </summary>
public sealed class Migration16_Customization : Migration
{
    private static readonly string[] _murvelAvatars = ["mur_avatar_murvel_", "mur_npc_arena_murvel_", "mur_npc_fbo_hamster"];

    public override void Run(RawNode data)
    {
        var player = data.TryGetNode("player");
        if (player.ContainsKey("character"))
        {
            // Has to precede the walk, because ProcessCharacter reads looks from the character
            // alone. If the player has none, an empty node is stored.
            player.GetNode("character")["customization"] = player.TryGetNode("customization");
            player.Remove("customization");
        }

        ItemWalker.Walk(data, ItemWalker.ForEachCharacter(ProcessCharacter));
    }

    private static void ProcessCharacter(RawNode character)
    {
        var old = character.TryGetNode("customization");
        var customization = new RawNode();
        character["customization"] = customization;
        // Tested before the avatar, so a character made by the player is never reduced to its
        // gender.
        if (character.GetBool("is_player_created"))
        {
            Keep(old, "skin_color", customization);
            Keep(old, "hair_color", customization);
            // The single hair value becomes the one entry of a list.
            if (old.TryGetValue("hair", out object? hair))
                customization["bodyparts"] = new RawList { hair };
        }
        else if (IsMurvel(character))
        {
            Keep(old, "gender", customization);
        }
    }

    private static void Keep(RawNode old, string key, RawNode customization)
    {
        // A missing key stays missing instead of being written as null.
        if (old.TryGetValue(key, out object? value))
            customization[key] = value;
    }

    private static bool IsMurvel(RawNode character)
    {
        string avatarId = character.GetString("avatar_id");
        return _murvelAvatars.Any(start => avatarId.StartsWith(start, StringComparison.Ordinal));
    }
}
