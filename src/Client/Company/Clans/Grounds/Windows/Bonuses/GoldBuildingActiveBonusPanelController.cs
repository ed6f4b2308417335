/*
 * Shows the gold the player can take from the safe against the player's own limit, with a hint
 * below on empty or full and one above on the mine. It has no fuel cell; the base class calls
 * Refresh, which works out everything anew.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>The safe, in which each member's share of the mine's gold waits.</summary>
public sealed class GoldBuildingActiveBonusPanelController : BaseBuildingActiveBonusPanelController
{
    private const string MineSubType = "gold_mine";

    [Authored] private GoldBuildingActiveBonusCellController _cell;
    [Authored] private Text _topHint;
    [Authored] private Text _bottomHint;

    public override BuildingActiveBonusPanelType PanelType => BuildingActiveBonusPanelType.Gold;

    protected override void OnInit() => _cell.Init(Manager);

    protected override void Refresh()
    {
        // A negative balance is drawn as 0 and so gets the empty text.
        var (amount, room) = (Math.Max(0, Model.GetFactApplyAmount()), Manager.RunningPlayer.ClanBuildingPassiveBonuses.HqSafeStorage);
        _cell.Setup(amount, room);
        _bottomHint.ShowText(amount == 0 ? Rules.EmptyAmountText.ToLocalized() : amount >= room ? Rules.FullAmountText.ToLocalized() : null);
        _topHint.ShowText(DescribeMine());
    }

    private string? DescribeMine()
    {
        // A base without a mine has no top hint.
        if (Location.Buildings.GetBuildingBySubType(MineSubType) is not ClanBuildingModel mine)
            return null;
        // A share of 0 is named before missing power, since power alone would bring such a member
        // nothing.
        return Manager.RunningPlayer.ClanBuildingPassiveBonuses.MineConvertion == 0 ? "ui_clan_safe_noline".ToLocalized()
            : mine.HasEnoughElectricity ? "ui_gold_uses_timer_text".ToLocalized(mine.CalculateGoldProduction())
            : "ui_clan_safe_noelectro".ToLocalized();
    }
}
