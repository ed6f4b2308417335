/*
 * Shows one tab as a button and passes a click on to whoever filled it. Init wires the button
 * once, while Setup may run many times on the same view and replaces both the tab and the action
 * that the click handler reads. An inactive tab is drawn dim, ignores clicks and gives a tooltip.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Shop;

/// <summary>A tab of the shop. That for VIPs can't be chosen by others, and tells them why.</summary>
public sealed class ShopV2TabController : ControllerBase, IInstantiableUiElement, ITooltipInfoProvider
{
    [Authored] private Button _button;
    [Authored] private Text _name;
    [Authored] private Image _icon;
    [Authored] private TimerCoroutineController _timer;
    [Authored] private SceneObject _selected;
    [Authored] private NotifyIconController _notify;
    [Authored] private ShopV2BannerController _banner;

    private GameManager _manager = null!;
    private ShopV2TabModel? _tab;
    private Action<string>? _select;

    public void Init(GameManager manager)
    {
        _manager = manager;
        // Both fields are read at the click, so the handler follows the latest Setup. Before the
        // first one _tab is null, no action is chosen, and the argument isn't evaluated.
        Listen(_button, nameof(Button.Clicked), () => (_tab?.IsActive() == true ? _select : null)?.Invoke(_tab!.Description.Id));
    }

    public void Setup(ShopV2TabModel tab, bool isSelected, Action<string> select)
    {
        (_tab, _select) = (tab, select);
        var unseen = _manager.RunningPlayer.ShopV2Model.GetActualPacksForTab(tab.Description.Id).Count(static pack => !pack.IsWatched);
        _name.SetTerm(tab.Description.Name);
        _name.SetAlpha(tab.IsActive() ? 1 : 0.4f);
        _icon.ShowSprite(tab.Description.Icon);
        _timer.Owner.SetActive(tab.Description.ExpireTs > _manager.TsNow.Now);
        _timer.ShowUntil(tab.Description.ExpireTs);
        _banner.Setup(tab.Description.Banner, isNew: false);
        _selected.SetActive(isSelected);
        // An inactive tab shows no count, even with 3 unseen packs, as it can't be selected by a
        // click.
        _notify.SetVisible(unseen > 0 && tab.IsActive());
        _notify.SetText(unseen.ToStringLookup());
    }

    /// <summary>
    /// Before Setup the comparison is null with false, which fails, so there is no tooltip.
    /// </summary>
    public ITooltipModel? GetTooltipModel() =>
        _tab?.IsActive() == false ? new VipTooltipModel("shop_vip_tab", null, _manager.RunningWorld) : null;
}
