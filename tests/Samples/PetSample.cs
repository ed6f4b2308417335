/*
 * Gives the player as many pets as the progress asks for, plus the counts and codex records that
 * go with them. For each pet, Fill picks a species, has Pet build the animal, raises the total for
 * that species and has Remember write its codex record. The current pet is chosen after the loop,
 * since it must be one of those owned.
 */
using Murvel.Shared.Data;

namespace Murvel.Samples;

/// <summary>The player's pets, and the codex that remembers every species.</summary>
internal static class PetSample
{
    public static void Fill(Sample sample)
    {
        var pets = sample.Player.PetsData;
        for (var i = 0; i < sample.Progress.Pets; i++)
        {
            // The first pet has a fixed species whatever the seed; only later ones are drawn.
            var species = i == 0 ? DesignIds.Species[0] : sample.Pick(DesignIds.Species);
            var id = DesignIds.Pet(species);
            // Keys count downwards: with Index starting at 0, the pets get -11, -12, -13 and so
            // on.
            pets.OwnedPets[$"{-11 - pets.Index++}"] = Pet(sample, species, i);
            if (!pets.Stats.TryGetValue(id, out var stats))
                pets.Stats.Add(id, stats = new PetStats());
            stats.Total++;
            Remember(sample, id);
        }

        // Needs at least one pet, as First throws on an empty collection.
        pets.CurrentPetId = pets.OwnedPets.Keys.First();
        pets.Spawned = true;
        // The 1.0 selects the overload of Between that gives fractions; a plain 1 would draw a
        // whole number.
        pets.PetFoodAmount = sample.Between(1.0, 900);
        pets.GenderGroup = 1;
        pets.GenderKarmicDice.Table = [0, 1, 1, 0];
        pets.Incubator.EggKarmicDices["mur_egg_earth_2"] = new() { Table = [3, 0, 2] };
        sample.Player.MasteryTokens.Tokens["mur_token_earth_common"] = new MasteryTokenData { Amount = sample.Between(1, 90) };
        sample.Player.MasteryAbilities.Abilities["earth_catch_chance"] = new MasteryAbilityData { Level = sample.Progress.Tier };
    }

    /// <summary>
    /// Starts from an ordinary creature and then overwrites what sets a pet apart, so these
    /// assignments must follow the call to Creature. Pets at index 0 to 2 get pocket slots 1 to 3,
    /// and the others get 0.
    /// </summary>
    private static PetData Pet(Sample sample, string species, int index)
    {
        var character = CharacterSample.Creature(sample, species);
        character.Perks = ["perk_team_aura_damage_common", "perk_team_aura_health_common"];
        character.IsDead = false;
        character.Network.IsPet = true;
        character.Customization.Gender = sample.Between(0, 1);
        character.Stats.PetHunger = new() { Amount = sample.Between(1.0, 100) };
        return new PetData
        {
            CharacterInstanceId = sample.NextInstanceId(),
            ProtoPetId = DesignIds.Pet(species),
            PetSkinId = DesignIds.Pet(species),
            PetName = AccountSample.Text($"Мур {index + 1}"),
            RenameCount = 1,
            Exp = sample.Between(1.0, 90000),
            CharacterData = character,
            PocketSlot = index < 3 ? index + 1 : 0,
            Favorite = sample.Chance(0.2),
            Sort = index + 1,
            AbilityEnergy = sample.Between(1.0, 100),
            AbilityLevel = sample.Progress.Tier,
        };
    }

    /// <summary>
    /// A species met again has its record replaced, so the last roll stands. Kills covers the first
    /// six species per tier, up to 12 at tier 2, and their pet ids must differ because Sample.Map
    /// throws on duplicates.
    /// </summary>
    private static void Remember(Sample sample, string id)
    {
        sample.Player.Codex.Records[id] = new PetCodexRecordData
        {
            Discovered = true,
            RankCapacity = sample.Progress.Tier,
            DnaPoints = sample.Between(1, 5000),
            Statistics =
            {
                TotalKilled = sample.Between(1, 400),
                WorkTime = sample.Between(1, 900000),
                PocketTime = sample.Between(1, 900000),
                Kills = Sample.Map(
                    DesignIds.Species.Take(sample.Progress.Tier * 6).Select(DesignIds.Pet), _ => sample.Between(1, 90)),
                VisitedLocations = [.. DesignIds.Locations(sample.Progress.Locations)],
            },
        };
    }
}
