/*
 * Pairs a fuel cell with a timer for the running effect and a hint about fuel. OnShow gives the
 * cell its module, and the base class then calls Refresh on each event and every second.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>Fuel of which each use costs some, and how long what was used still works.</summary>
public sealed class DynamiteBuildingActiveBonusPanelController : BaseBuildingActiveBonusPanelController
{
    [Authored] private BuildingActiveBonusFuelCellController _cell;
    [Authored] private Text _timer;
    [Authored] private Text _hint;

    public override BuildingActiveBonusPanelType PanelType => BuildingActiveBonusPanelType.Dynamite;

    protected override void OnInit() => _cell.Init(Manager);

    protected override void OnShow(BuildingModuleModel module, bool canUse) => _cell.Show(Location, Building, module, canUse);

    protected override void Refresh()
    {
        _cell.UpdateAmounts();
        var left = Model.GetRemainingAmountTime(Now);
        // Less than a second left counts as over and clears the timer.
        _timer.ShowText(left < 1 ? null : Rules.RemainingFuelText.ToLocalized(TextHelper.ParsTime(left, isShort: false)));
        var missing = Rules.FuelPrice - Model.GetFuelAmount(Now);
        // A full amount is tested first, so no fuel is asked for then. Otherwise a price of 5 with
        // 3 in the tank asks for 2, and with 5 or more the hint goes away.
        _hint.ShowText(
            Model.GetAmountAsTickingFuel(Now) >= Rules.MaxAmount ? Rules.FullAmountText.ToLocalized()
            : missing < 1 ? null
            : Rules.PutMoreFuelText.ToLocalized(missing));
    }
}
