/*
 * Offers the ride with the wagon: Show hides the button without a transport or a wagon building
 * and for a linked location, and otherwise turns the ride's check and price into a refusal or a
 * travel time.
 */
using Murvel.Client.Interface;
using Murvel.Model.Places;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>On the mount that draws the wagon.</summary>
public sealed class WagonButtonController : GoToButtonController
{
    protected override GoToDialogResult Result => GoToDialogResult.Wagon;

    public override void Show()
    {
        if (TransportModel is not { } transport || Wagon.GetWagonBuilding() is not { } wagon || IsLinkedLocation)
        {
            Hide();
            return;
        }

        var tier = wagon.Description.Tier;
        var check = GlobalMapMovement.CheckRideToPoint(LocationDescription, transport, withWagon: true, tier, checkEvent: !IsWagonLocation);
        var price = GlobalMapMovement.GetRidePrice(LocationDescription, transport, withWagon: true, tier);
        // The order decides which reason is shown: a wagon that is elsewhere wins over one being
        // upgraded, and both win over missing fuel. NotEnoughTime gives no refusal, so the travel
        // time appears on a button that can't be pressed.
        var refusal = !IsAtWagon ? Wagon.Description.WagonIsNotNearPlayerStr
            : wagon.IsUnderConstruction() ? Wagon.Description.WagonIsUpgradingStr
            : check == CheckRideResult.NotEnoughFuel ? transport.Description.NotEnoughFuelStr
            : check == CheckRideResult.NotSupportedLocation ? LocationDescription.WagonRequirementFailText
            : null;
        SetVisual(
            refusal?.ToLocalized() ?? TimeBy(GlobalMapMovementType.Wagon),
            showImage: check is CheckRideResult.Avalable or CheckRideResult.NotEnoughTime && IsAtWagon,
            price < 1 ? "" : price.ToStringLookup(),
            interactable: refusal is null && check == CheckRideResult.Avalable);
    }
}
