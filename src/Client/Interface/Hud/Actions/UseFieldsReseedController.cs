/*
 * Offers a button while the hero's use target is a field with something to take. CallUpdate looks
 * the field up anew and shows or hides the button; Reseed works on the field that the last
 * CallUpdate found.
 */
using Murvel.Client.Home;
using Murvel.Client.Places;
using Murvel.Model.Home;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>At a ripe field, harvests it and sows the same again with one press.</summary>
public sealed class UseFieldsReseedController : BattleHudPart
{
    [Authored] private Button _button;

    private FieldWorkbench? _fieldWorkbench;

    public void CallUpdate()
    {
        _fieldWorkbench = (Targets.UseTarget as FieldBuildingController)?.Workbench as FieldWorkbench;
        // Comparing with true turns a missing field, which gives null, into false.
        SetWanted(Battle.IsHome && !Hero.IsDead && Hero.States is { Cinematic.Activated: false, Knockdown.Activated: false }
            && _fieldWorkbench?.HasAvailableToTakeItem() == true);
    }

    protected override void OnInit()
    {
        _fieldWorkbench = null;
        Listen(_button, nameof(Button.Clicked), Reseed);
        SetWanted(false);
    }

    private void Reseed()
    {
        Manager.SoundManager.PlayClickSound();
        // Checked again, as the field may have changed since the last CallUpdate. Amount and crop
        // are read before TryReseed, so the notice tells what grew there before the press.
        if (_fieldWorkbench is not { GrowingItem.Amount: var amount } field || !field.HasAvailableToTakeItem()
            || field.GetResultItemStackDescription() is not { } crop)
            return;
        if (field.TryReseed(Battle.Location.Builder.StorageInventories))
            BattleUi.ShowHudNotify($"+ {amount} {crop.Name.ToLocalized()}", BattleUiNotifyHudType.Info, crop.Sprite);
        else
            Refuse("ui_notify_inventory_is_full");
    }
}
