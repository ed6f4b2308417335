/*
 * Assigns the maximum instead of adding to the amount, so energy above the maximum would come down
 * to it; the entity must be a Player.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Sets the player's energy to its maximum.</summary>
[TypeKey<IReward>("full_energy")]
public sealed class FullEnergyReward(RawNode node) : ActionReward(node)
{
    protected override void Apply(IEntity entity, World world)
    {
        var energy = ((Player)entity).Energy;
        energy.Amount = energy.MaxAmount;
    }
}
