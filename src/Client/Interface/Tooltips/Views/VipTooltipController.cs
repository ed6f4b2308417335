/*
 * Lists the stats and bonuses of VIP time and offers a button to the shop while VIP isn't active.
 * Build keeps the description, fills both row lists and enables the button only if FindPack finds
 * something to sell. A click goes to RedirectToStore, which uses the kept description to open that
 * pack.
 */
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>What VIP time brings, and a way to get some.</summary>
public sealed class VipTooltipController : TooltipView<VipTooltipModel>
{
    [Authored] private Text _headerLabel;
    [Authored] private Text _descriptionLabel;
    [Authored] private Text _vipBonusLabel;
    [Authored] private SceneObject _statItemsRoot;
    [Authored] private SceneObject _bonusStatItemsRoot;
    [Authored] private Button _getVipButton;

    private TooltipPropertiesItems _statItems = null!;
    private TooltipPropertiesItems _bonusStatItems = null!;
    /// <summary>
    /// Set by each Build and read by the click handler, which gets no model of its own.
    /// </summary>
    private VipTooltipDescription? _description;

    public override bool Interactable => true;

    protected override void OnInit()
    {
        (_statItems, _bonusStatItems) = (new(_statItemsRoot), new(_bonusStatItemsRoot));
        Listen(_getVipButton, nameof(Button.Clicked), RedirectToStore);
    }

    protected override void Build(VipTooltipModel model)
    {
        _description = model.Description;
        var (isActive, bonus) = (World.Player.Vips.Global.IsActive, "ui_tooltip_vip_bonus_name".ToLocalized());
        // An override title is shown as it stands, while the description's title is a term to
        // localize.
        _headerLabel.SetLocalizedText(string.IsNullOrEmpty(model.OverrideTitle) ? _description.Title.ToLocalized() : model.OverrideTitle);
        _descriptionLabel.SetTerm(_description.Description);
        _vipBonusLabel.SetLocalizedText(isActive ? bonus : $"{bonus} {"ui_tooltip_vip_bonus_inactive".ToLocalized()}");
        // With VIP active there is nothing to get, so the button is hidden, not just disabled.
        _getVipButton.Owner.SetActive(!isActive);

        // The shop doesn't sell tickets from the start.
        _getVipButton.Interactable = FindPack(_description) is not null;
        _statItems.BuildItems(model.StatProperties?.Values ?? []);
        _bonusStatItems.BuildItems(model.VipBonusProperties?.Values ?? []);
    }

    private void RedirectToStore()
    {
        // Null until the first Build.
        if (_description is null)
            return;
        Manager.SoundManager.PlayClickSound();
        // The pack is looked up at the click, not kept from Build, so a change in the shop in
        // between counts.
        Manager.ShowPack(FindPack(_description), "vip_promo", _description.SubVia);
    }

    /// <summary>
    /// Asks first with the description's wish to skip the free pack. If that finds nothing, it asks
    /// again without skipping, so the result is null only when both fail.
    /// </summary>
    private ShopV2PackModel? FindPack(VipTooltipDescription description) =>
        World.Player.ShopV2Model.GetVipPack(description.SkipFreeVipPack) ?? World.Player.ShopV2Model.GetVipPack(false);
}
