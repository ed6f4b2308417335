/*
 * Labels the button and holds the lock that both disables it and gives it a tooltip. SetLocked
 * changes both sides together, and GetTooltipModel reads the flag at each request, so the
 * explanation goes away with the lock.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Characters;

/// <summary>Confirms a first choice. While a murvel is still to be chosen it can't be used, and tells so.</summary>
public sealed class CustomizationAcceptButton : ControllerBase, ITooltipInfoProvider
{
    private bool _locked;

    [Authored] public Text Text { get; private set; }

    [Authored] public Button Button { get; private set; }

    public void UpdateText(bool isFirstLaunch) =>
        Text.Term = isFirstLaunch ? "ui_customization_button_confirm" : "ui_button_shop_free_price";

    public void SetLocked(bool locked)
    {
        _locked = locked;
        Button.Interactable = !locked;
    }

    /// <summary>
    /// Null when the button isn't locked, or while there is no world to build the text with.
    /// </summary>
    public ITooltipModel? GetTooltipModel() => _locked && GameManager.Instance is { World: { } world }
        ? TooltipModel.BuildFromTermText("ui_customization_dialog_warn_murvel_title", "ui_customization_dialog_warn_murvel_text", world)
        : null;
}
