/*
 * Compares the id in the current location's description with locationId, which must match exactly.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks.Happenings;

/// <summary>This is that location.</summary>
public sealed class BrkIsCurrentLocation : BrkConditional
{
    public SharedString locationId = new();

    protected override bool Holds() => Context.Location.Description.Id == locationId.Value;
}
