using Murvel.Shared.Data;

namespace Murvel.Model.Characters;

/// <summary>A pet's stats at one level and rank, for previews of a pet that is not in play.</summary>
public sealed class BaseStatsModel
{
    public HealthStatModel Health { get; set; } = new(new HealthStatData());
    public HardPointStatModel Strength { get; set; } = new("strength", null);
    public DynamicStatModel Resistance { get; set; } = new("resistance");
    public CatchResistanceStatModel CatchResistance { get; set; } = new();
    public int LevelCapacity { get; set; }
}
