/*
 * Draws one calendar day as a number and two reward views, each given its own reward and state
 * from the same day. Init must run before Setup, because the views receive their world and set up
 * their cells there.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>One day of the calendar: everybody's reward above that for VIPs.</summary>
public sealed class RewardCalendarDayColumn : ControllerBase, IInstantiableUiElement
{
    [Authored] private Text _dayLabel;
    [Authored] private RewardCalendarItemView _common;
    [Authored] private RewardCalendarItemView _vip;

    public void Init(GameManager manager)
    {
        _common.Init(manager);
        _vip.Init(manager);
    }

    public void Setup(RewardCalendarDay day)
    {
        _dayLabel.SetLocalizedText("ui_daily_rewards_day_number".ToLocalized(day.Day));
        _common.Setup(day.Common, day.GetCommonState());
        _vip.Setup(day.Vip, day.GetVipState());
    }
}
