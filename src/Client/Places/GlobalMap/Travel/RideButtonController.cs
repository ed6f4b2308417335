/*
 * Offers a ride on the active transport, without the wagon, showing its time and fuel price or the
 * reason why it can't be done. Without an active transport, or when the destination is linked to
 * the current location, the button is hidden.
 */
using Murvel.Client.Interface;
using Murvel.Model.Places;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>On the mount, for its fuel.</summary>
public sealed class RideButtonController : GoToButtonController
{
    protected override GoToDialogResult Result => GoToDialogResult.Ride;

    public override void Show()
    {
        if (TransportModel is not { } transport || IsLinkedLocation)
        {
            Hide();
            return;
        }

        // The event check is left out when the destination is the wagon's place.
        var check = GlobalMapMovement.CheckRideToPoint(LocationDescription, transport, withWagon: false, wagonTier: 0, checkEvent: !IsWagonLocation);
        var price = GlobalMapMovement.GetRidePrice(LocationDescription, transport, withWagon: false, wagonTier: 0);
        // Too little fuel or an unsupported place puts the reason where the time would stand.
        // NotEnoughTime still shows the time and its image, but only Avalable makes the button
        // clickable. A price below 1 becomes an empty text, which hides the price root.
        SetVisual(
            check switch
            {
                CheckRideResult.NotEnoughFuel => transport.Description.NotEnoughFuelStr.ToLocalized(),
                CheckRideResult.NotSupportedLocation => LocationDescription.RideRequirementFailText.ToLocalized(),
                _ => TimeBy(GlobalMapMovementType.Ride),
            },
            showImage: check is CheckRideResult.Avalable or CheckRideResult.NotEnoughTime,
            price < 1 ? "" : price.ToStringLookup(),
            interactable: check == CheckRideResult.Avalable);
    }
}
