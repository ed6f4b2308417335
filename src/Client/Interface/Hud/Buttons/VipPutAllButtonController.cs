/*
 * Lets a VIP store everything with one click at home, and tells the outcome in a notice. Others
 * see a lock and get a tooltip about the VIP bonus. Inventory changes just mark the look as stale
 * and OnLateUpdate redraws it, while a change of VIP status redraws it at once.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>At home, puts all that can be stored into the base's storage at once. Only VIPs can.</summary>
public sealed class VipPutAllButtonController : HudButtonController, ITooltipInfoProvider
{
    [Authored] private Image _icon;
    [Authored] private SceneObject _lock;

    /// <summary>Where it says what came of it.</summary>
    [Authored] private Rect _notificationRoot;

    /// <summary>
    /// Many inventory changes within a frame cost a single redraw, as UpdateState clears the flag.
    /// </summary>
    private bool _isLookStale;

    private bool IsUnlocked => Player.Vips.Bonuses.IsStackAutoDistributionEnabled();

    public ITooltipModel? GetTooltipModel()
    {
        // Those who have the bonus need no advertisement for it.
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
        // The builder is asked last, and not at all away from home or without the bonus. The icon
        // is full when something can be placed, else at 0.7.
        _icon.SetAlpha(Battle.IsHome && IsUnlocked && Battle.Location.Builder.BuilderPutAllHelperCanPlaceAnything() ? 1 : 0.7f);
    }

    protected override void OnButtonClick()
    {
        Manager.SoundManager.PlayClickSound();
        // A locked button still clicks audibly, but moves nothing and shows no notice.
        if (IsUnlocked)
            ShowNotification(BuilderPutAllHelper.VipPutAll(Battle.Location.Builder));
    }

    protected override void OnLateUpdate()
    {
        if (IsInited && _isLookStale)
            UpdateState();
    }

    /// <summary>
    /// Ok is told as good news and every other result as bad; TermOf picks the text, with its last
    /// case taking any result not named there.
    /// </summary>
    private void ShowNotification(BuilderPutAllHelper.PutResult result)
    {
        var (notices, place) = (Manager.UiManager.NotifyManager, _notificationRoot.Position);
        if (result == BuilderPutAllHelper.PutResult.Ok)
            notices.ShowGood(TermOf(result).ToLocalized(), place);
        else
            notices.ShowBad(TermOf(result).ToLocalized(), place);
    }

    private string TermOf(BuilderPutAllHelper.PutResult result) => result switch
    {
        BuilderPutAllHelper.PutResult.Ok => "ui_vip_button_sort_all_nothing_done",
        BuilderPutAllHelper.PutResult.Fail => "ui_vip_button_sort_all_storage_full",
        BuilderPutAllHelper.PutResult.UnderConstruction => "ui_vip_button_sort_all_storage_under_construction",
        BuilderPutAllHelper.PutResult.Broken => "ui_vip_button_sort_all_storage_broken",
        _ => "ui_vip_button_sort_all_nothing_to_put",
    };
}
