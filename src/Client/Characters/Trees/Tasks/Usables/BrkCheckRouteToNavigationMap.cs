using Murvel.Client.Places;

namespace Murvel.Client.Characters;

/// <summary>The use target is an open exit to a place on the map.</summary>
public sealed class BrkCheckRouteToNavigationMap : BrkConditional
{
    public SharedBrkUseTargetVariable owner = new();

    protected override bool Holds() =>
        owner.Unwrap is LocationRouteDecorController { Route: { Level: 0, Location.Coords: not null } } exit && !exit.IsClosed();
}
