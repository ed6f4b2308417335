namespace Murvel.Model.Pets;

/// <summary>What came out of an egg.</summary>
/// <param name="RewardWasExplored">The codex had the kind unlocked before.</param>
public sealed record IncubatorRewardContext(
    PetModel Pet,
    PetEggDescription Egg,
    PetPresetDescription Preset,
    PetCodexRecordDescription CodexPet,
    int DnaAmount,
    bool RewardWasExplored);
