/*
 * Shows the mine's stored gold as a count, a bar, a line of text and a hint. The base class calls
 * Refresh, which reads the amount from the model and the limit from the player's building bonuses.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>The gold that lies in the mine until it is shared out.</summary>
public sealed class MineStorageBuildingActiveBonusPanelController : BaseBuildingActiveBonusPanelController
{
    [Authored] private GoldBuildingActiveBonusCellController _cell;
    [Authored] private ProgressBar _goldLevel;
    [Authored] private Text _fill;
    [Authored] private Text _hint;

    public override BuildingActiveBonusPanelType PanelType => BuildingActiveBonusPanelType.MineStorage;

    protected override void OnInit() => _cell.Init(Manager);

    protected override void Refresh()
    {
        // The cast drops the fraction, so 12.9 is shown as 12.
        var (amount, room) = ((int)Model.Amount, Manager.RunningPlayer.ClanBuildingPassiveBonuses.MineStorage);
        _cell.Setup(amount, room);
        // 30 of 120 fills a quarter; without any room the bar stays at 0 instead of dividing by
        // zero.
        _goldLevel.Value = room > 0 ? (float)amount / room : 0;
        _fill.SetLocalizedText(Rules.RemainingUsesText.ToLocalized(amount, room));
        _hint.ShowText(amount >= room ? Rules.FullAmountText.ToLocalized() : amount == 0 ? Rules.EmptyAmountText.ToLocalized() : null);
    }
}
