namespace Murvel.Model.Tooltips.Kinds;

/// <summary>What may hatch from an egg.</summary>
public sealed record IncubatorMurvelRewardTooltipModel(PetEggDescription EggReward) : ITooltipModel
{
    public string Type => "incubator_murvel_reward";
}
