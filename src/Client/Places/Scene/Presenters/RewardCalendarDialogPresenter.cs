/*
 * Offers the reward calendar dialog through the base class; an available reward is looked for only
 * if the calendar is enabled, and both must hold.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Shop;

namespace Murvel.Client.Places;

/// <summary>Shows the calendar when a day can be claimed.</summary>
public sealed class RewardCalendarDialogPresenter(BattleController battle) : ModalDialogPresenter
{
    public override bool CanShow() =>
        battle.Player.RewardCalendar is var calendar && calendar.IsEnabled() && calendar.HasAvailableReward();

    protected override ModalDialogController? GetDialog() => battle.Manager.DialogsManager.Get<RewardCalendarDialog>();
}
