using Murvel.Model.Characters;
using Murvel.Model.Pets;

namespace Murvel.Client.Interface;

/// <summary>A pet that the player doesn't own yet; without a gender it gets one by chance.</summary>
public readonly record struct PetPresetSetupContext(
    PetPresetDescription Preset, Gender? Gender, bool FromShop, bool IsWorkerPurchase, bool IsCodexPurchase)
{
    /// <summary>Pets that are bought as workers or from the codex grow with the story.</summary>
    public (int Level, int Rank) GetLevelAndRank(int bpLevel)
    {
        if (IsWorkerPurchase && Preset.GetWorkerPetPreset(bpLevel) is { } worker)
            return (worker.LevelOverride, worker.RankOverride);
        if (IsCodexPurchase && Preset.GetCodexPetPreset(bpLevel) is { } codex)
            return (codex.LevelOverride, codex.RankOverride);
        return (Preset.Level, Preset.Rank);
    }
}
