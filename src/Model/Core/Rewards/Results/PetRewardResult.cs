/*
 * Gives the award's caller the pet model itself rather than an id.
 */
using Murvel.Model.Pets;

namespace Murvel.Model.Core;

/// <summary>A pet was granted.</summary>
public sealed class PetRewardResult(string type, PetModel petModel) : RewardResult(type)
{
    public PetModel PetModel { get; } = petModel;
}
