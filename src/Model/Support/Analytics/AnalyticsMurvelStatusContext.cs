/*
 * Holds the fields of murvel_status events for one pet and is filled again for each of them.
 * UpdatePetFields comes first, since it refreshes the level and empties Count and Place; an update
 * for the occasion then sets Source and its own values, and CollectAfFields writes them out. Via
 * is independent of this: it stays through several events until UpdateViaField changes it.
 */
using Murvel.Model.Pets;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Support;

/// <summary>The event of something that happened to an owned pet. A pet reuses one; each update returns it, so that calls chain.</summary>
public sealed class AnalyticsMurvelStatusContext
{
    public string EventName => "murvel_status";

    public string? Resource { get; private set; }
    public string? PetId { get; private set; }
    public string? PetLevel { get; private set; }
    public string? PetType { get; private set; }
    public string? PetGender { get; private set; }
    public string? PetPerks { get; private set; }
    public string? Source { get; private set; }
    public string? Via { get; private set; }
    public string? Count { get; private set; }
    public string? Round { get; private set; }
    public string? Place { get; private set; }

    /// <summary>
    /// An avatar "fox" gives "fox", or "fox_shiny" for a shiny pet. AnalyticsMurvelGainedContext
    /// uses it too, so both events name a type alike.
    /// </summary>
    public static string GetPetType(PetModel pet) => pet.AvatarDescription.Id + (pet.CharacterModel.Customization.IsShiny ? "_shiny" : "");

    public AnalyticsMurvelStatusContext UpdatePetFields(PetModel pet)
    {
        // These five are read on the first call and then kept, which saves building the texts for
        // every event. It also ties the context to its pet: with another one it would still report
        // the first.
        Resource ??= pet.ProtoPetDescription.Id;
        PetId ??= pet.PetInstanceId;
        PetType ??= GetPetType(pet);
        PetGender ??= ((int)pet.Gender).ToStringLookup();
        PetPerks ??= pet.CharacterModel.Perks.GetPerksAnalyticsContextString();
        PetLevel = pet.Level.ToStringLookup();
        Round = pet.Rank.ToStringLookup();
        // Clears what an earlier event left behind. Called after UpdateArenaFields or
        // UpdateAddPointsFields, it would wipe their values.
        Count = Place = "";
        return this;
    }

    public AnalyticsMurvelStatusContext UpdateWorkerFields(bool worker) => WithSource(worker ? "make_worker" : "make_non_worker");

    public AnalyticsMurvelStatusContext UpdateCombatFields(bool combat) => WithSource(combat ? "make_combat" : "make_non_combat");

    public AnalyticsMurvelStatusContext UpdateFavouriteFields(bool favourite) =>
        WithSource(favourite ? "make_favourite" : "make_non_favourite");

    public AnalyticsMurvelStatusContext UpdateDropFields() => WithSource("drop");

    public AnalyticsMurvelStatusContext UpdateRankUpFields() => WithSource("rank_up");

    public AnalyticsMurvelStatusContext UpdateRecyclingFields() => WithSource("recycling");

    /// <summary>
    /// Leaves Source alone, so the place goes along with whichever source another update sets.
    /// </summary>
    public AnalyticsMurvelStatusContext UpdateArenaFields(int nextWaveNumber)
    {
        Place = nextWaveNumber.ToStringLookup();
        return this;
    }

    public AnalyticsMurvelStatusContext UpdateLevelUpFields(int level)
    {
        // Replaces the level that UpdatePetFields took from the pet, so the event tells of the
        // level passed in.
        PetLevel = level.ToStringLookup();
        return WithSource("level_achieved");
    }

    public AnalyticsMurvelStatusContext UpdateAddPointsFields(int addPoints)
    {
        Count = addPoints.ToStringLookup();
        return WithSource("add_points");
    }

    /// <summary>Set before an action that sends events, and emptied after it.</summary>
    public AnalyticsMurvelStatusContext UpdateViaField(string? via)
    {
        // Only a filled value over a filled one is reported, even if both are equal: it means that
        // the previous action hasn't emptied its own. The new value is taken all the same.
        if (!string.IsNullOrEmpty(via) && !string.IsNullOrEmpty(Via))
            GameLog.Error($"via field {Via} is overlapped with {via}. TODO: fix it");
        Via = via;
        return this;
    }

    public Dictionary<string, string> CollectAfFields(Dictionary<string, string> data) => data.AddFields(
        ("resource", Resource), ("pet_id", PetId), ("pet_level", PetLevel), ("pet_type", PetType), ("pet_gender", PetGender),
        ("pet_perks", PetPerks), ("source", Source), ("via", Via), ("count", Count), ("round", Round), ("place", Place));

    private AnalyticsMurvelStatusContext WithSource(string source)
    {
        Source = source;
        return this;
    }
}
