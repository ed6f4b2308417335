/*
 * Runs the harvest button of a field, which is hidden while a crop grows and blocked while nothing
 * is ripe or the player isn't near. Take collects the crop and reports the outcome.
 */
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>Brings a ripe crop in.</summary>
public sealed class FieldTakeResultController : FieldPart
{
    [Authored] private Button _button;
    [Authored] private ToastNotify _toastNotify;

    /// <summary>It sows while nothing is ripe.</summary>
    [Authored] private SceneObject _key;

    protected override void OnInit() => Listen(_button, nameof(Button.Clicked), Take);

    protected override void Refresh()
    {
        Owner.SetActive(!IsGrowing);
        _key.SetActive(IsRipe);
        _button.SetBlocked(!IsRipe
            ? BlockedReasons.Join("ui_farm_field_not_sown_tooltip_header", "ui_farm_field_not_sown_tooltip_text")
            : IsNear ? null : "ui_craft_can_not_craft_need_home_location".ToLocalized());
    }

    private void Take()
    {
        if (Field is not { } field || !IsRipe)
            return;
        // The status is read before collecting, since afterwards the crop is gone and the field
        // could no longer tell which message fits. If collecting fails, the message is dropped for
        // a refusal.
        var feedback = field.CanTakeResult(Location) == FieldTakeResultStatus.Ok
            ? "ui_farm_field_collect_barn_feedback_text"
            : "ui_farm_field_collect_feedback_text";
        if (field.TryCollectToInventory(Storage))
            _toastNotify.Show(feedback, isGood: true);
        else
            Refuse("ui_notify_inventory_is_full");
    }
}
