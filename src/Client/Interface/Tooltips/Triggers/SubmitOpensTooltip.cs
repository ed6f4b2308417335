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
        GameManager.Instance?.UiManager.TooltipsController.Shown?.TakeFocus();
    }
}
