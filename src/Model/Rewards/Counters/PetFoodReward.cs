namespace Murvel.Model.Rewards.Counters;

/// <summary>Adds to the food in the pets' feeder.</summary>
[TypeKey<IReward>("pet_food")]
public sealed class PetFoodReward(RawNode node) : ActionReward(node)
{
    public float Amount { get; } = node.GetFloat("amount");

    protected override void Apply(IEntity entity, World world) => world.Player.Pets.Pets.AddPetFood(Amount);
}
