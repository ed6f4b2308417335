using Murvel.Client.Home;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>At home, lets a VIP put all that can be stored into the base's storage at once.</summary>
public sealed class VipPutAllButtonController : HudButtonController, ITooltipInfoProvider
{
    [Authored] private Image _icon;
    [Authored] private SceneObject _lock;

    private bool _isLookStale;

    private bool IsUnlocked => Player.Vips.Bonuses.IsStackAutoDistributionEnabled();

    public ITooltipModel? GetTooltipModel()
    {
        if (!IsInited || IsUnlocked)
            return null;
        var bonus = new TooltipPropertyList(World);
        bonus.Add("vip_stacks_auto_distribution", "ui_distribution_tooltip_off".ToLocalized());
        return new VipTooltipModel("stacks_auto_distribution", bonus, World);
    }

    protected override void Subscribe()
    {
        Listen(Hero.Inventories, nameof(IInventories.InventoryChanged), (IInventories _) => { _isLookStale = true; });
        Listen(Player.Vips.Global, nameof(VipModel.OnActiveChanged), UpdateState);
    }

    protected override void UpdateState()
    {
        _isLookStale = false;
        SetWanted(Battle.IsHome && !IsUnderAttack);
        _lock.SetActive(!IsUnlocked);
        _icon.SetAlpha(Battle.IsHome && IsUnlocked && Battle.Location.Builder.BuilderPutAllHelperCanPlaceAnything() ? 1 : 0.7f);
    }

    protected override void OnButtonClick()
    {
        Manager.SoundManager.PlayClickSound();
        if (IsUnlocked)
            BuilderPutAllHelper.VipPutAll(Battle.Location.Builder, Manager, Transform);
    }

    protected override void OnLateUpdate()
    {
        if (IsInited && _isLookStale)
            UpdateState();
    }
}
