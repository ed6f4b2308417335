/*
 * Wraps the saved data of one pet kind and answers from its rank capacity and DNA what the player
 * may do with that kind. Rank capacity is the central state: below the skin's lowest rank the kind
 * is unexplored, at its highest it is finished. Rank changes go through SetRankCapacity, which
 * also sends analytics, except for InitialUnlock, which writes the data directly. RankUp pays with
 * DNA, while Unlock and EnsureRankAtFirstZeroStep jump to the first step rank without payment. The
 * Process methods pass play events on to Statistics.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Model.Support;
using Murvel.Shared.Data;

namespace Murvel.Model.Pets;

/// <summary>
/// What the player knows of one kind of pet. It is discovered as a silhouette, explored once its lowest rank is unlocked, and DNA
/// then unlocks one rank after another.
/// </summary>
public sealed class PetCodexRecordModel(PetCodexRecordData data, PetCodexRecordDescription description, World world)
    : CodexRecordModel(description, world)
{
    public PetCodexRecordDescription PetDescription { get; } = description;
    public CodexRecordPetStatisticsModel Statistics { get; } = new(data.Statistics);
    public int DnaPoints => data.DnaPoints;

    /// <summary>The highest rank that pets of this kind may reach.</summary>
    public int RankCapacity => data.RankCapacity;

    public bool Discovered => data.Discovered;
    public bool ShinySelected => data.ShinySelected;
    public bool Defeated => Statistics.TotalKilled > 0;

    private AvatarRanksDescription Ranks => PetDescription.PetSkin.Ranks;
    private int FirstStepRank => PetDescription.FirstZeroStepRank.Rank;

    public bool CheckExplored() => RankCapacity >= Ranks.Min.Rank;

    public bool CheckMaxRank() => RankCapacity >= Ranks.Max.Rank;

    /// <summary>
    /// Seen but not yet explored, so a kind that was never discovered fails this even though its
    /// capacity is also too low.
    /// </summary>
    public bool CheckUnlock() => Discovered && !CheckExplored();

    /// <summary>Whether the next rank waits for the story to go on.</summary>
    public bool CheckRankUpLimited() =>
        !CheckMaxRank() && RankCapacity >= World.References.CodexBook.GetLimit(World.Player.BattlepassLevel).RankLimit;

    /// <summary>
    /// The check for the top rank is needed here: at the top the price is 0, so the missing DNA
    /// comes out as 0 or less and would pass by itself.
    /// </summary>
    public bool CheckRankUp() => !CheckMaxRank() && GetDnaPointsToRankUp() <= 0 && !CheckRankUpLimited();

    /// <summary>
    /// Capacity 4 looks up the price of rank 5. While the kind is unexplored the lookup is lifted
    /// to the lowest rank, and at the top 0 is returned before a rank beyond the table is asked
    /// for.
    /// </summary>
    public int GetNextRankDnaPoints() => CheckMaxRank() ? 0 : Ranks.GetRank(Math.Max(Ranks.Min.Rank, RankCapacity + 1)).DnaPoints;

    /// <summary>What is missing; negative when there is more than enough.</summary>
    public int GetDnaPointsToRankUp() => GetNextRankDnaPoints() - DnaPoints;

    /// <summary>The caller asks <see cref="CheckRankUp"/> first.</summary>
    public void RankUp()
    {
        // Only the top rank is refused here. Missing DNA would not stop the rise, because
        // WithdrawDna just stops at zero.
        if (CheckMaxRank())
            return;

        // The price depends on RankCapacity, so it has to be taken before the capacity rises; the
        // other way round the player would pay for the rank after. The event comes last and so
        // carries the new rank.
        WithdrawDna(GetNextRankDnaPoints());
        SetRankCapacity(RankCapacity + 1);
        World.WorldEventBus.SendPetRankUpViaCodexBook(PetDescription, RankCapacity);
    }

    /// <summary>For the kinds that a new player knows; nobody is told.</summary>
    public void InitialUnlock()
    {
        data.Discovered = true;
        // Max keeps a capacity that is already higher: with lowest rank 1, a stored 3 stays 3 and
        // a stored 0 becomes 1.
        data.RankCapacity = Math.Max(RankCapacity, Ranks.Min.Rank);
    }

    public void Unlock()
    {
        UnlockSilent();
        NotifyUnlocked();
    }

    public void UnlockSilent()
    {
        Discover();
        SetRankCapacity(FirstStepRank);
    }

    /// <summary>
    /// Names the first step rank and not the current capacity, which may already be higher.
    /// </summary>
    public void NotifyUnlocked() => World.WorldEventBus.SendPetRankUpViaCodexBook(PetDescription, FirstStepRank);

    public void Discover()
    {
        // Keeps the discovery report to the first call, so Unlock may be used on a kind that is
        // already discovered.
        if (Discovered)
            return;
        data.Discovered = true;
        World.Providers.Analytics.SendMurvelSpecies(
            AnalyticsMurvelSpeciesContext.FromDiscovered().UpdateCodexPetDiscoveredFields(PetDescription));
    }

    /// <summary>It only rises.</summary>
    public void SetRankCapacity(int rank)
    {
        if (RankCapacity >= rank)
            return;

        data.RankCapacity = rank;
        // The explored report needs a landing exactly on the lowest rank, and the rank-up report
        // follows it as well.
        if (rank == Ranks.Min.Rank)
            Report(AnalyticsMurvelSpeciesContext.FromExplored());
        Report(AnalyticsMurvelSpeciesContext.FromRankUp());
    }

    /// <summary>
    /// Unlike Unlock, it leaves Discovered alone and sends the event only when the capacity really
    /// rises.
    /// </summary>
    public void EnsureRankAtFirstZeroStep()
    {
        if (RankCapacity >= FirstStepRank)
            return;
        SetRankCapacity(FirstStepRank);
        NotifyUnlocked();
    }

    public void AddDna(int amount) => data.DnaPoints += Math.Max(0, amount);

    /// <summary>
    /// A negative amount counts as zero, so this can't add DNA, and the balance stops at zero: 30
    /// points less 50 leaves 0.
    /// </summary>
    public void WithdrawDna(int amount) => data.DnaPoints = Math.Max(0, DnaPoints - Math.Max(0, amount));

    public bool IsShinySkinExists() => PetDescription.ShopDescription?.PetPreset is { Shiny: > 0 };

    public void SetShinySelected(bool selected) => data.ShinySelected = selected;

    public void ProcessKill(CharacterModel characterModel) => Statistics.RegisterKill(characterModel);

    public void ProcessKilled(int shiny) => Statistics.RegisterKilled(shiny);

    public void ProcessWorkTime(double dt) => Statistics.RegisterWorkTime(dt);

    public void ProcessPocketTime(double dt) => Statistics.RegisterPocketTime(dt);

    public void ProcessRankUp(PetModel pet) => RegisterPetRankMaxStatistics(pet);

    public void RegisterPetRankMaxStatistics(PetModel pet) => Statistics.RegisterRankUp(pet.Rank);

    public void ProcessSummon(GlobalMapLocationDescription location) => Statistics.RegisterPetSummon(location);

    public void ProcessPetCreation()
    {
        // Passes only while the statistics have no shiny catch and the player's count for this
        // skin is exactly 1; a count of 0 or 2 registers nothing.
        if (Statistics.ShinyCaught || World.Player.Pets.Pets.GetCaughtShinyAmount(PetDescription.PetSkin) != 1)
            return;
        Statistics.RegisterShinyCaught();
        Report(AnalyticsMurvelSpeciesContext.FromShiny());
    }

    private void Report(AnalyticsMurvelSpeciesContext context) =>
        World.Providers.Analytics.SendMurvelSpecies(context.UpdateCodexPetFields(PetDescription, World));
}
