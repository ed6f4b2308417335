using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>By boat, from harbour to harbour.</summary>
public sealed class SailButtonController : GoToButtonController
{
    /// <summary>The wagon comes along if it is here.</summary>
    protected override GoToDialogResult Result => IsAtWagon && Wagon.IsWagonBuilt() ? GoToDialogResult.Wagon : GoToDialogResult.Run;

    public override void Show()
    {
        if (IsLinkedLocation)
            SetVisual(TimeBy(GlobalMapMovementType.Run), showImage: true, "", interactable: true);
        else
            Hide();
    }
}
