/*
 * Switches between a workbench's own window and its augmentation window: the button shows only
 * near a workbench whose description has slots for augmentations, and a flag set in the template
 * picks the direction.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>Leads to a workbench's augmentations, if it has slots for any, or back from them.</summary>
public sealed class OpenAugmentationsButtonController : WorkbenchPart
{
    [Authored] private Button _button;
    [Authored] private bool _isReturnMode;

    protected override void OnInit() => OnClick(_button, Open);

    protected override void Refresh() => Owner.SetActive(Building is { Workbench.Description.AugmentationSlotsCount: > 0 } && IsNear);

    private void Open()
    {
        // Without a bound building there is no window to lead to, so a click does nothing.
        if (Building is not { } building)
            return;
        Manager.DialogsManager.ShowFullscreenDialog(_isReturnMode
            ? WorkbenchWindows.CreateContext(building, Location)
            : new WorkbenchCraftDialogContext(WorkbenchAugmentationDialog.Id, building, Location));
    }
}
