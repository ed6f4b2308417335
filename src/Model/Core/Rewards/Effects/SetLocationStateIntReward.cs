using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Stores a number in the state of the current location.</summary>
[TypeKey<IReward>("set_location_state_int")]
public sealed class SetLocationStateIntReward(RawNode node, References references) : ActionReward(node)
{
    private readonly string _name = node.GetString("name");
    private readonly IAmount _amount = node.GetRule<IAmount>("amount", references);

    protected override void Apply(IEntity entity, World world) =>
        world.GetCurrentLocation().GlobalState.Int[_name] = (int)_amount.Generate(world.Player, world);
}
