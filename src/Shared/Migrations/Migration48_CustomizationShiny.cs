/*
 * Strips the shiny marker from ids across the save and records the trait as a customization entry
 * instead. Run covers the owned pets and their statistics, the kill states of the ladder, and the
 * generated characters of the locations. TryStrip cleans one id and reports whether it carried the
 * marker, and PatchShinyCharacter sets the trait on the strength of that answer.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Shiny characters lose their own design ids: being shiny is now a part of a character's looks.</summary>
public sealed class Migration48_CustomizationShiny : Migration
{
    private const string Shiny = "_shiny";
    private const string ShinyArena = "_shiny_arena";

    public override void Run(RawNode data)
    {
        var pets = data.TryGetPath("player", "pets");
        foreach (var pet in pets.TryGetNode("owned_pets").GetNodes())
        {
            if (pet.GetString("pet_skin_id") is var skin && skin.EndsWith(Shiny, StringComparison.Ordinal))
                pet["pet_skin_id"] = WithoutShiny(skin);
            // The trait depends on the avatar ids within character_data; the skin id stripped
            // above does not set it.
            PatchShinyCharacter(pet.TryGetNode("character_data"));
        }

        MergeStatistics(pets.TryGetNode("pet_stats"));
        PatchLadder(data.TryGetPath("player", "ladder_player_data", "canyon", "state"));
        foreach (var (_, location) in Locations.All(data))
        {
            foreach (var entry in location.TryGetPath("location_generated_data", "characters", "items").GetNodes())
            {
                TryStrip(entry, "description_id");
                PatchShinyCharacter(entry.TryGetNode("item"));
            }
        }
    }

    /// <summary>Counts the shiny pets of a species with the others of it.</summary>
    private static void MergeStatistics(RawNode statistics)
    {
        // ToList takes the matching keys before the loop starts, because the body removes and adds
        // keys of the same node.
        foreach (string shinyId in statistics.Keys.Where(id => id.EndsWith(Shiny, StringComparison.Ordinal)).ToList())
        {
            var shiny = statistics.GetNode(shinyId);
            statistics.Remove(shinyId);
            string id = WithoutShiny(shinyId);
            // A species known only by its shiny pets has no plain entry yet, so the sums need an
            // empty one to start from.
            statistics.TryAdd(id, new RawNode());
            var plain = statistics.GetNode(id);
            // A plain Total of 5 and a shiny Total of 2 give a Total of 7, with the 2 kept apart
            // under "shiny".
            foreach (string counter in (ReadOnlySpan<string>)["Total", "male", "freed"])
                plain[counter] = plain.GetInt(counter) + shiny.GetInt(counter);
            plain["shiny"] = shiny.GetInt("Total");
        }
    }

    private static void PatchLadder(RawNode state)
    {
        foreach (var wave in state.GetNodeList("waves"))
            PatchLadderWaveState(wave);
        PatchLadderWaveState(state.TryGetNode("current_wave"));
    }

    private static void PatchLadderWaveState(RawNode wave)
    {
        foreach (var killState in wave.GetNodeList("kill_states").Concat(wave.GetNodeList("boss_kill_states")))
            TryStrip(killState, "avatar_id");
    }

    private static void PatchShinyCharacter(RawNode character)
    {
        bool isShiny = TryStrip(character, "avatar_id");
        // The |= operator calls TryStrip even if the first id was shiny, so both ids lose the
        // marker; || would skip the second.
        isShiny |= TryStrip(character, "avatar_view_id");
        if (!isShiny)
            return;

        // TryAdd leaves an existing customization in place, so its other entries survive.
        character.TryAdd("customization", new RawNode());
        character.GetNode("customization")["shiny"] = 1;
        if (character.TryGetNode("live_placer") is { } placer && placer.ContainsKey("pooling_hash_id"))
            placer["pooling_hash_id"] = WithoutShiny(placer.GetString("pooling_hash_id"));
    }

    /// <summary>Answers whether the id was one of a shiny character.</summary>
    private static bool TryStrip(RawNode node, string key)
    {
        string id = node.GetString(key);
        if (!id.EndsWith(Shiny, StringComparison.Ordinal) && !id.EndsWith(ShinyArena, StringComparison.Ordinal))
            return false;
        // The longer marker has to go first: murvel_cat_1_shiny_arena becomes murvel_cat_1,
        // whereas removing _shiny first would leave murvel_cat_1_arena.
        node[key] = WithoutShiny(id.Replace(ShinyArena, "", StringComparison.Ordinal));
        return true;
    }

    /// <summary>
    /// Removes the marker wherever it stands in the id; the pooling id is passed in without a check
    /// of its ending.
    /// </summary>
    private static string WithoutShiny(string id) => id.Replace(Shiny, "", StringComparison.Ordinal);
}
