using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A number from the state of the current location; 0 when none is stored.</summary>
[TypeKey<IAmount>("location_state_int")]
public sealed class LocationStateIntAmount(RawNode node) : Amount(node)
{
    private readonly string _name = node.GetString("name");

    public override double Generate(IEntity entity, World world) => world.GlobalMap.Current?.GlobalState.Int.GetValueOrDefault(_name) ?? 0;
}
