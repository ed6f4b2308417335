/*
 * Offers walking, unless the location is linked or running there costs no energy; the wagon's
 * location can be chosen even when IsInTime says no.
 */
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>On foot, while running isn't free anyway.</summary>
public sealed class WalkButtonController : GoToButtonController
{
    protected override GoToDialogResult Result => GoToDialogResult.Walk;

    public override void Show()
    {
        if (IsLinkedLocation || GlobalMapMovement.GetRunEnergyPrice(LocationDescription) == 0)
            Hide();
        else
            SetVisual(TimeBy(GlobalMapMovementType.Walk), showImage: true, "", IsInTime(GlobalMapMovementType.Walk) || IsWagonLocation);
    }
}
