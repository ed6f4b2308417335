namespace Murvel.Client.Ui.Tooltips.Triggers;

/// <summary>For a control whose tooltip has buttons: pressed by key or gamepad, it opens that and hands it the focus.</summary>
public sealed class SubmitOpensTooltip : ControllerBase, ISubmitHandler
{
    [Authored] private TooltipTarget _target;

    public void OnSubmit()
    {
        _target.HandleGamepadDown();
        GameManager.Instance?.UiManager.TooltipsController.Shown?.TakeFocus();
    }
}
