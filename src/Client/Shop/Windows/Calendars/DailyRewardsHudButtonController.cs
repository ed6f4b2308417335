using Murvel.Client.Interface;
using Murvel.Model.Core;

namespace Murvel.Client.Shop;

/// <summary>Opens the daily calendar, in a game that has it switched on.</summary>
public sealed class DailyRewardsHudButtonController : HudButtonController
{
    protected override void UpdateState() => SetWanted(Player.DailyRewards.IsEnabled());

    protected override void OnButtonClick() => Player.DailyRewards.ShowDialog();
}
