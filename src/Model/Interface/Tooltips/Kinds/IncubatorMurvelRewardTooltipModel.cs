using Murvel.Model.Pets;

namespace Murvel.Model.Interface;

/// <summary>What may hatch from an egg.</summary>
public sealed record IncubatorMurvelRewardTooltipModel(PetEggDescription EggReward) : ITooltipModel
{
    public string Type => "incubator_murvel_reward";
}
