using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>Uproots a growing crop, after asking, and gives its seeds back.</summary>
public sealed class FieldCancelProgressController : FieldPart
{
    [Authored] private Button _button;

    protected override void OnInit() => OnClick(_button, Ask);

    protected override void Refresh()
    {
        Owner.SetActive(IsGrowing);
        _button.SetBlocked(IsNear ? null : "ui_craft_can_not_craft_need_home_location".ToLocalized());
    }

    private bool CanUproot() => IsGrowing && !Refuses(Field!.CheckRemoveFromCraftQueue(Storage));

    private void Ask()
    {
        if (CanUproot())
        {
            Manager.DialogsManager.Get<ShowMessageNotifyDialog>()
                ?.ShowYesNo("ui_farming_field_cancel_popup_header", "ui_farming_field_cancel_popup_description", Uproot);
        }
    }

    /// <summary>A crop that has ripened while the question was open stays.</summary>
    private void Uproot()
    {
        if (CanUproot())
            Field?.RemoveFromCraftQueue(Storage);
    }
}
