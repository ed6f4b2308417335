/*
 * Makes sure the player has a list of unlocked pet ids, then adds the id of each owned pet that is
 * among the applicable ones. Ids already in the list stay, and "technologies_data" is dropped
 * without being read.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Unlocks the technologies of the evolved pets that the player owns.</summary>
public sealed class Migration28_Evo2PlusTechnologiesAgain : Migration
{
    private static readonly HashSet<string> _applicableItems =
    [
        "murvel_lizard_2",
        "murvel_dogodeer_2",
        "murvel_rabbit_2",
        "murvel_beaver_2",
        "murvel_licker_2",
        "murvel_cloud_fawn_2",
        "murvel_lynx_2",
        "murvel_owl_2",
        "murvel_cat_2",
        "murvel_cat_3",
        "murvel_stone_2",
        "murvel_dog_2",
        "murvel_snake_2",
        "murvel_snake_3",
        "murvel_deer_2",
        "murvel_fire_fox_2",
        "murvel_pegasus_2",
        "murvel_salamander_2",
        "murvel_firefrog_2",
        "murvel_owlbear_2",
        "murvel_tusk_2",
        "murvel_crab_2",
        "murvel_winged_cat_2",
    ];

    public override void Run(RawNode data)
    {
        var player = data.TryGetNode("player");
        player.Remove("technologies_data");
        // Creates the missing levels one after the other, so that the GetNode and GetArray calls
        // below find something and the additions land in the save.
        if (!player.ContainsKey("technologies"))
            player["technologies"] = new RawNode();

        var technologies = player.GetNode("technologies");
        if (!technologies.ContainsKey("unlocked_protopet_ids"))
            technologies["unlocked_protopet_ids"] = new RawList();

        var unlocked = technologies.GetArray("unlocked_protopet_ids");
        foreach (var pet in player.TryGetPath("pets", "owned_pets").GetNodes())
        {
            string id = pet.GetString("proto_pet_id");
            // The second test keeps the list free of new duplicates: two owned pets with the id
            // "murvel_cat_2" add it once.
            if (_applicableItems.Contains(id) && !unlocked.Contains(id))
                unlocked.Add(id);
        }
    }
}
