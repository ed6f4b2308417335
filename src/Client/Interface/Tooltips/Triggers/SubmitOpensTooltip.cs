using Murvel.Client.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>For a control whose tooltip has buttons: pressed by key or gamepad, it opens that and hands it the focus.</summary>
public sealed class SubmitOpensTooltip : ControllerBase, ISubmitHandler
{
    [Authored] private TooltipTarget _target;

    public void OnSubmit()
    {
        _target.HandleGamepadDown();
        if (GameManager.Instance?.UiManager.TooltipsController.Shown is not { } view)
            return;
        view.TakeFocus();

        // With no button to press, the keys stay with the game, and none would close it.
        if (view is { Interactable: true, HasFocus: false } && view.Owner.Down<Button>().Count > 0)
            _target.ShowForAWhile();
    }
}
