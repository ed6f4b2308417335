/*
 * Resolves a placer group from its manager's id, then heats it up or clears it through the
 * location's live model. An empty id, a location that isn't live, or an unknown manager or group
 * ends the attempt before anything is changed.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Fills or empties one group of the location's living population.</summary>
public sealed class BrkLocationLivePlacerOperation : InstantAction
{
    public SharedString placerManagerId = new();
    public Op operation;
    /// <summary>
    /// Matters only for Heat; Clear ignores it.
    /// </summary>
    public bool actualizeLocationRequirements;

    public enum Op
    {
        Heat,
        Clear,
    }

    protected override bool Try()
    {
        var location = Context.Location;
        if (placerManagerId.IsEmpty())
            return false;
        if (location.Live is not { } live)
            return this.Reject($"BrkLocationLivePlacerOperation: location {location.Id} is not live for this operation");
        if (Context.References.PlacerManagers.Find(placerManagerId) is not { } manager
            || !live.PlacerGroups.TryGetPlacerGroup(manager, out var group))
            return false;

        // The order of the conditions matters: ActualizeLiveLocationRequirements does work of its
        // own, and the short circuit keeps it from being called for Clear or without the option.
        if (operation == Op.Heat && actualizeLocationRequirements && !location.ActualizeLiveLocationRequirements())
        {
            this.Reject(
                $"BrkLocationLivePlacerOperation: location {location.Id} failed to actualize requirements. " +
                "Only true live location is supported for this operation or open world");
        }

        if (operation == Op.Heat)
            live.HeatUpPlacerGroup(group);
        else if (operation == Op.Clear)
            live.ClearObjectsInPlacerGroup(group);
        return true;
    }
}
