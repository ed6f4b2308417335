/*
 * Carries the granted pet along with the result's type.
 */
namespace Murvel.Model.Rewards.Results;

/// <summary>A pet was granted.</summary>
public sealed class PetRewardResult(string type, PetModel petModel) : RewardResult(type)
{
    public PetModel PetModel { get; } = petModel;
}
