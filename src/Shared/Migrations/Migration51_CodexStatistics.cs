/*
 * Creates the player's codex_book from two sources, the ranks of the owned pets and the counters
 * in pet_stats. Both loops get their node from PetCodexRecordStatistics, which adds a record on
 * first use, so an id found in both sources shares one record.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Begins the player's codex with what the save knows about pets: the ranks reached and the numbers killed.</summary>
public sealed class Migration51_CodexStatistics : Migration
{
    public override void Run(RawNode data)
    {
        var player = data.TryGetNode("player");
        var records = new RawNode();
        // The loops fill records only after it is in the book, which relies on the book holding
        // this very node.
        player["codex_book"] = new RawNode { ["codex_records"] = records };

        var pets = player.TryGetNode("pets");
        foreach (var pet in pets.TryGetNode("owned_pets").GetNodes())
        {
            var statistics = PetCodexRecordStatistics(records, pet.GetString("proto_pet_id"));
            int rank = pet.TryGetNode("character_data").GetInt("rank");
            // The highest rank among pets of one id wins: 2, 4 and 3 leave 4. Rank 0 writes no
            // max_rank.
            if (rank > statistics.GetInt("max_rank"))
                statistics["max_rank"] = rank;
        }

        var counters = pets.TryGetNode("pet_stats");
        foreach (string species in counters.Keys)
        {
            var statistics = PetCodexRecordStatistics(records, species);
            statistics["total_killed"] = counters.GetNode(species).GetInt("Total");
            statistics["total_shiny_killed"] = counters.GetNode(species).GetInt("shiny");
        }
    }

    private static RawNode PetCodexRecordStatistics(RawNode records, string id)
    {
        records.TryAdd(id, new RawNode { ["_t"] = "codex_pet", ["codex_pet_statistics"] = new RawNode() });
        return records.GetNode(id).GetNode("codex_pet_statistics");
    }
}
