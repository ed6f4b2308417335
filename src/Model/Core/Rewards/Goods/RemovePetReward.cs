using Murvel.Model.Pets;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Takes the player's first pet that was made from a preset.</summary>
[TypeKey<IReward>("remove_pet")]
public sealed class RemovePetReward(RawNode node) : Reward(node)
{
    public string PetPresetId { get; } = node.GetId<PetPresetDescription>("pet_id");

    public override IRewardResult Award(IEntity entity, World world) =>
        PetPresetId.Length == 0 ? EmptyResult : new RemovePetRewardResult(Type, world.Player.Pets.Pets.RemovePetByPresetId(PetPresetId));
}
