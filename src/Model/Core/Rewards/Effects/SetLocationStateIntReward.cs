/*
 * Generates a number for the player, not for the rewarded entity, and writes it under a name in
 * the current location's state, over any number already there.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Stores a number in the state of the current location.</summary>
[TypeKey<IReward>("set_location_state_int")]
public sealed class SetLocationStateIntReward(RawNode node, References references) : ActionReward(node)
{
    private readonly string _name = node.GetString("name");
    /// <summary>
    /// Optional at load: a node without an amount is accepted, and the reward throws when it is
    /// awarded.
    /// </summary>
    private readonly IAmount? _amount = node.TryGetRule<IAmount>("amount", references);

    protected override void Apply(IEntity entity, World world)
    {
        var amount = _amount ?? throw new InvalidOperationException($"The reward has no amount for \"{_name}\".");
        // The cast drops a fraction, so 2.9 is stored as 2.
        world.GetCurrentLocation().GlobalState.Int[_name] = (int)amount.Generate(world.Player, world);
    }
}
