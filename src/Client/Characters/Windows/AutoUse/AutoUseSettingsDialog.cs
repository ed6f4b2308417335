/*
 * Fills two groups of check boxes, one for the types and one for the tiers, that read and switch
 * the player's auto use settings directly. OnInit makes the lists once, and OnShow fills them
 * afresh each time. Whether the settings are filtering decides between two faces of the dialog:
 * the confirm button, or a button that leads to the VIP pack. A change of the VIP state while the
 * dialog is open updates the confirm button alone.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>Lets a member choose what auto mode gathers, by kind and by tier.</summary>
[TypeKey<DialogController>("auto_use_settings")]
public sealed class AutoUseSettingsDialog : ModalDialogController
{
    [Authored] private AutoUseSettingsCheckBox _checkBoxPrefab;
    [Authored] private SceneObject _typesRoot;
    [Authored] private SceneObject _tiersRoot;
    [Authored] private Button _vipButton;
    [Authored] private Text _vipDescription;

    private InstantiableUiList<AutoUseSettingsCheckBox> _types = null!;
    private InstantiableUiList<AutoUseSettingsCheckBox> _tiers = null!;

    private Player Player => _manager.RunningPlayer;

    /// <summary>None while the shop doesn't sell it to the player yet.</summary>
    private ShopV2PackModel? VipPack => Player.ShopV2Model.GetVipPack(skipFree: false);

    public override void SelectDefaultControl()
    {
        // Without filtering the boxes are locked, so the choice of the first control is left to
        // the base class.
        if (Player.AutoUseSettings.IsFiltering)
            Stage.Ui.Select(_types.FirstOrDefault()?.Owner);
        else
            base.SelectDefaultControl();
    }

    protected override void OnInit()
    {
        (_types, _tiers) = (new(_checkBoxPrefab, _typesRoot, _manager), new(_checkBoxPrefab, _tiersRoot, _manager));
        Listen(_vipButton, nameof(Button.Clicked), OnVipButtonClick);
    }

    protected override void OnShow()
    {
        // Listening lasts while the dialog is shown, so OnHide has nothing to undo.
        ListenWhileShown(Player.Vips.Global, nameof(VipModel.OnActiveChanged), UpdateVisual);
        UpdateVisual();
        var settings = Player.AutoUseSettings;
        var types = _manager.RunningWorld.References.AutoUseSettingsDescription.Types.Values.ToList();
        _vipButton.Owner.SetActive(!settings.IsFiltering);
        // The button can be visible yet disabled, when the player has no VIP and there is no pack
        // to offer.
        _vipButton.Interactable = VipPack is not null;
        _vipDescription.Term = settings.IsFiltering ? "ui_auto_use_description" : "ui_auto_use_buy_vip";
        // The delegates keep the settings and the type's id, so each box asks and switches the
        // model itself and there is nothing to save on confirming.
        _types.Fill(
            types, (box, type) =>
                box.Setup(type.Sprite, "", () => settings.IsTypeEnabled(type.Id), () => settings.SwitchTypeEnabled(type.Id)));
        // Tiers count from 1 up to the longest list of stacks: types with 3 and 5 stacks give the
        // tiers 1 to 5. DefaultIfEmpty supplies a 0 when there are no types, where Max would
        // throw, and the range is then empty.
        _tiers.Fill(
            Enumerable.Range(1, types.Select(static type => type.StackIds.Count).DefaultIfEmpty().Max()),
            (box, tier) =>
                box.Setup(null, tier.ToStringLookup(), () => settings.IsTierEnabled(tier), () => settings.SwitchTierEnabled(tier)));
    }

    protected override void OnHide()
    {
    }

    /// <summary>The rest shows a ticket that was bought meanwhile the next time.</summary>
    private void UpdateVisual() => _confirmButton?.Owner.SetActive(Player.AutoUseSettings.IsFiltering);

    private void OnVipButtonClick()
    {
        // The dialog closes before the pack is opened, so the two don't lie on top of each other.
        Hide();
        _manager.ShowPack(VipPack, "vip_promo", "vip_autofarm");
    }
}
