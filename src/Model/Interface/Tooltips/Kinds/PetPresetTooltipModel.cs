using Murvel.Model.Characters;
using Murvel.Model.Pets;

namespace Murvel.Model.Interface;

/// <summary>A pet on offer, with the range of stats that it can have; without a gender it gets one by chance.</summary>
public sealed record PetPresetTooltipModel(
    PetPresetDescription Preset, MinMaxStatsModel Stats, Gender? OverrideGender, bool FromShop, bool IsWorkerPurchase, bool IsCodexPurchase)
    : ITooltipModel
{
    public string Type => "pet";

    public bool HideOnDeselect => false;
}
