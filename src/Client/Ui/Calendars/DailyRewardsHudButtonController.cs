namespace Murvel.Client.Ui.Calendars;

/// <summary>Opens the daily calendar, in a game that has it switched on.</summary>
public sealed class DailyRewardsHudButtonController : HudButtonController
{
    protected override void UpdateState() => SetWanted(Player.DailyRewards.IsEnabled());

    protected override void OnButtonClick() => Player.DailyRewards.ShowDialog();
}
