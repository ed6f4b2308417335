/*
 * Gathers the fields of one murvel_species event, whose status is fixed by the From method that
 * creates it. The updates build on each other: UpdateDnaFields adds the gain and calls
 * UpdateCodexPetFields, which adds the progress of the player's record and calls
 * UpdateCodexPetDiscoveredFields for the identity. One call of the widest that applies is
 * therefore enough. CollectAfFields leaves out what the chosen update didn't set.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Support;

/// <summary>The event of a change in a codex record. Each update returns the context, so that calls chain.</summary>
public sealed class AnalyticsMurvelSpeciesContext(string status)
{
    public string EventName => "murvel_species";

    public string? Resource { get; private set; }
    public string? PetType { get; private set; }
    public string Status { get; } = status;
    public string? Source { get; private set; }
    public string? SubSource { get; private set; }
    public string? Count { get; private set; }
    public string? Wave { get; private set; }
    public string? Round { get; private set; }
    public string? PetLevel { get; private set; }

    public static AnalyticsMurvelSpeciesContext FromShiny() => new("shiny_caught");

    public static AnalyticsMurvelSpeciesContext FromRankUp() => new("rank_up");

    public static AnalyticsMurvelSpeciesContext FromExplored() => new("catch_unlock");

    public static AnalyticsMurvelSpeciesContext FromDiscovered() => new("shadow_unlock");

    public static AnalyticsMurvelSpeciesContext FromDnaGained() => new("dna_gained");

    public AnalyticsMurvelSpeciesContext UpdateDnaFields(
        PetCodexRecordDescription codexPet, int dnaAmount, string? source, string? subSource, World world)
    {
        Source = source;
        SubSource = subSource;
        Count = dnaAmount.ToStringLookup();
        return UpdateCodexPetFields(codexPet, world);
    }

    /// <summary>
    /// Needs no record of the player, so an event with only this update carries no count, wave,
    /// round or level.
    /// </summary>
    public AnalyticsMurvelSpeciesContext UpdateCodexPetDiscoveredFields(PetCodexRecordDescription codexPet)
    {
        Resource = codexPet.Id;
        // The plain avatar id, without the "_shiny" ending that
        // AnalyticsMurvelStatusContext.GetPetType can add under the same field name.
        PetType = codexPet.PetSkin.AvatarDescription.Id;
        return this;
    }

    public AnalyticsMurvelSpeciesContext UpdateCodexPetFields(PetCodexRecordDescription codexPet, World world)
    {
        // The record is read as it stands now; a change that the event should show has to be
        // applied before this call.
        var record = world.Player.Codex.Pets.GetPetModel(codexPet.PetSkin);
        Wave = record.DnaPoints.ToStringLookup();
        Round = record.RankCapacity.ToStringLookup();
        // The level is the cap of the record's rank, not that of a particular pet. If that rank
        // allows level 30, an explored record gives "30" and an unexplored one "0", without
        // looking up the rank.
        PetLevel = (record.CheckExplored() ? codexPet.PetSkin.Ranks.GetRank(record.RankCapacity).LevelCapacity : 0).ToStringLookup();
        return UpdateCodexPetDiscoveredFields(codexPet);
    }

    public Dictionary<string, string> CollectAfFields(Dictionary<string, string> data) => data.AddFields(
        ("resource", Resource), ("pet_type", PetType), ("status", Status), ("source", Source), ("sub_source", SubSource),
        ("count", Count), ("wave", Wave), ("round", Round), ("pet_level", PetLevel));
}
