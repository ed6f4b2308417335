using Murvel.Model.Pets;

namespace Murvel.Model.Core;

/// <summary>A pet was to be taken.</summary>
public sealed class RemovePetRewardResult(string type, PetModel? petModel) : RewardResult(type)
{
    /// <summary>Null when the player had none.</summary>
    public PetModel? PetModel { get; } = petModel;
}
