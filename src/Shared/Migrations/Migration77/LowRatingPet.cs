using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Migrations.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration77;

/// <summary>Pets that make up for missing workers.</summary>
internal static class LowRatingPet
{
    /// <summary>Seconds since 1970.</summary>
    private const double CreationTime = 1779268755;

    /// <summary>Kinds whose looks have no number.</summary>
    private static readonly HashSet<string> _newKinds = ["murvel_cloudy_1", "murvel_bush_1"];

    /// <param name="place">Where the pet stands in the player's list.</param>
    public static RawNode Build(string kind, string characterInstanceId, int place) => new()
    {
        ["character_instance_id"] = characterInstanceId,
        ["proto_pet_id"] = kind,
        ["pet_skin_id"] = kind,
        ["character_data"] = new RawNode
        {
            ["_t"] = "character",
            ["avatar_id"] = _newKinds.Contains(kind) ? "mur_avatar_" + kind : PetSpecies.AvatarId(kind),
            ["ts_create"] = CreationTime,
            ["stats"] = new RawNode
            {
                ["health"] = new RawNode { ["amount"] = 200, ["fluct"] = 10 },
                ["strength"] = new RawNode { ["fluct"] = 10 },
                ["pet_hunger"] = new RawNode(),
            },
            ["inventories"] = new RawList
            {
                ObjectBuilder.BuildInventory("character", 10), ObjectBuilder.BuildInventory("character_equip", 15),
            },
            ["mob_level"] = 1,
            ["customization"] = new RawNode(),
            ["network"] = new RawNode(),
            ["persistent_perks"] = new RawNode(),
        },
        ["is_new"] = true,
        ["sort"] = place,
    };
}
