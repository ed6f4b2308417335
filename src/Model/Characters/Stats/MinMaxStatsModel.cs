using Murvel.Model.Pets;

namespace Murvel.Model.Characters;

/// <summary>The range that the stats of a codex pet or a pet preset can fall in.</summary>
public sealed class MinMaxStatsModel
{
    public PetCodexRecordDescription? CodexPet { get; set; }
    public PetPresetDescription? PetPreset { get; set; }
    public required BaseStatsModel Min { get; set; }
    public required BaseStatsModel Max { get; set; }
}
