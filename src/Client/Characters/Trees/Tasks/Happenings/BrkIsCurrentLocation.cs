/*
 * Compares locationId with the id of the location's description, not with the location's own Id.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>This is that location.</summary>
public sealed class BrkIsCurrentLocation : BrkConditional
{
    public SharedString locationId = new();

    protected override bool Holds() => Context.Location.Description.Id == locationId.Value;
}
