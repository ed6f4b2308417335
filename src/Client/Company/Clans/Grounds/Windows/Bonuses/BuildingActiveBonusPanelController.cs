/*
 * Pairs a fuel cell with one line about the fuel and one about the uses left. The base class
 * drives it: OnShow passes the module on to the cell, and each Refresh redraws the cell and then
 * both lines.
 */
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>Fuel that burns with time, and how often the module can still be used today.</summary>
public sealed class BuildingActiveBonusPanelController : BaseBuildingActiveBonusPanelController
{
    [Authored] private BuildingActiveBonusFuelCellController _cell;
    [Authored] private Text _fuelTimer;
    [Authored] private Text _usesTimer;

    public override BuildingActiveBonusPanelType PanelType => BuildingActiveBonusPanelType.Default;

    protected override void OnInit() => _cell.Init(Manager);

    protected override void OnShow(BuildingModuleModel module, bool canUse) => _cell.Show(Location, Building, module, canUse);

    protected override void Refresh()
    {
        _cell.UpdateAmounts();
        var (fuel, uses) = (Model.GetFuelAmount(Now), Model.GetRemainingUses(Now));
        // Time is shown only while fuel is burning; otherwise the text asks for what is missing to
        // the minimum, so 4 in the tank with a minimum of 10 asks for 6.
        _fuelTimer.SetLocalizedText(Model.FuelIsTicking && fuel > 0
            ? Rules.RemainingFuelText.ToLocalized(TextHelper.ParsTime(Model.GetRemainingFuelTime(Now), isShort: false))
            : Rules.PutMoreFuelText.ToLocalized(Rules.FuelAmountMin - fuel));
        // Without power the line stays empty, whatever uses are left.
        _usesTimer.SetLocalizedText(
            !Building.HasEnoughElectricity ? ""
            : uses < 1 ? Rules.NextUseTimerText.ToLocalized(TextHelper.ParsTime(Model.GetTimerToResetUses(Now), isShort: false))
            : Rules.RemainingUsesText.ToLocalized(uses));
    }
}
