using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Adds to the food in the pets' feeder.</summary>
[TypeKey<IReward>("pet_food")]
public sealed class PetFoodReward(RawNode node) : ActionReward(node)
{
    public float Amount { get; } = node.GetFloat("amount");

    protected override void Apply(IEntity entity, World world) => world.Player.Pets.Pets.AddPetFood(Amount);
}
