/*
 * Fills the run button for a location: Show hides it for a linked one, and otherwise passes on the
 * travel time, the energy price as text, and whether the player has the time and energy.
 */
using Murvel.Model.Places;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>Faster, for energy.</summary>
public sealed class RunButtonController : GoToButtonController
{
    private const int HighestShownPrice = 100;

    protected override GoToDialogResult Result => GoToDialogResult.Run;

    public override void Show()
    {
        if (IsLinkedLocation)
        {
            Hide();
            return;
        }

        var price = GlobalMapMovement.GetRunEnergyPrice(LocationDescription);
        // A price of 0 gives no text, 100 gives "100" and 101 gives "100+"; the check below still
        // uses the full price.
        var text = price == 0 ? "" : price > HighestShownPrice ? $"{HighestShownPrice}+" : price.ToStringLookup();
        SetVisual(
            TimeBy(GlobalMapMovementType.Run), showImage: true, text,
            IsInTime(GlobalMapMovementType.Run) && GlobalMapMovement.EnergyMax >= price);
    }
}
