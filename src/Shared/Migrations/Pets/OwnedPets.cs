using Murvel.Shared.Extensions;
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Pets;

/// <summary>The pets of a player, and the statistics of the looks that they have had.</summary>
internal sealed class OwnedPets(RawNode pets)
{
    /// <summary>Generated keys count down from here; the numbers above are given to other things.</summary>
    private const int FirstGeneratedKey = -11;

    private readonly RawNode _owned = pets.TryGetNode("owned_pets");
    private readonly RawNode _petStats = pets.GetOrCreateNode("pet_stats");

    /// <summary>A copy: pets may be given new keys meanwhile.</summary>
    public string[] Keys => [.. _owned.Keys];

    public RawNode this[string key] => _owned.TryGetNode(key);

    /// <summary>Takes the key of the next new pet.</summary>
    public static string GeneratePetInstanceId(RawNode pets)
    {
        int index = pets.GetInt("index");
        pets["index"] = index + 1;
        return (FirstGeneratedKey - index).ToStringLookup();
    }

    /// <summary>Turns a pet into one of another kind, which has a new key in the old one's place. It is sent home.</summary>
    public RawNode EvolvePet(string key, string newProtoPetId)
    {
        pets["evolved_counter"] = pets.GetInt("evolved_counter") + 1;
        if (pets.GetString("current_pet_id") == key)
        {
            pets.Remove("current_pet_id");
            pets.Remove("spawned");
        }

        var pet = this[key];
        UnregisterStats(pet.GetString("pet_skin_id"));
        pet.Remove("pet_preset_id");
        pet.Remove("pocket_slot");
        pet["proto_pet_id"] = newProtoPetId;
        pet["pet_skin_id"] = newProtoPetId;

        var character = pet.TryGetNode("character_data");
        character["avatar_id"] = PetSpecies.AvatarId(newProtoPetId);
        character.Remove("rank");

        int place = _owned.IndexOf(key);
        _owned.RemoveAt(place);
        _owned.Insert(place, GeneratePetInstanceId(pets), pet);
        RegisterStats(newProtoPetId, character.TryGetNode("customization"));
        return pet;
    }

    private void UnregisterStats(string skin)
    {
        if (_petStats.ContainsKey(skin))
            Increase(_petStats.GetNode(skin), "freed");
    }

    private void RegisterStats(string skin, RawNode customization)
    {
        var stats = _petStats.GetOrCreateNode(skin);
        Increase(stats, "Total");
        if (customization.GetInt("gender") == 0)
            Increase(stats, "male");
        if (customization.GetInt("shiny") > 0)
            Increase(stats, "shiny");
    }

    private static void Increase(RawNode node, string counter) => node[counter] = node.GetInt(counter) + 1;
}
