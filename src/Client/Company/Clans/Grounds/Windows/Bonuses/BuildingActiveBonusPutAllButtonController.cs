/*
 * Runs the button that fills a module's tank in one click. Show decides whether the module has a
 * tank the player may fill, and if so starts a routine that rechecks each second whether the
 * button is blocked. A click takes the fuel out of the base's storage through the model, then
 * reports it to the analytics and the builder console.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Support;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>Fills a module's tank from all that the player has stored at the clan base.</summary>
public sealed class BuildingActiveBonusPutAllButtonController : ControllerBase
{
    [Authored] private Button _putAllButton;

    private GameManager _manager = null!;
    private LocationModel _location = null!;
    private ClanBuildingModel _building = null!;
    private BuildingModuleModel _module = null!;
    private Routine? _refreshing;

    private BuildingActiveBonusModel Model => _module.ActiveBonus!;

    private string FuelId => Model.Description.FuelStackId;

    private IInventories Carried => _manager.RunningPlayer.Character.Inventories;

    private StorageInventories Storage => _location.Builder.StorageInventories;

    /// <summary>
    /// Fuel that still fits: 70 of 100 leaves 30, and a tank above its maximum counts as full
    /// instead of giving a negative number.
    /// </summary>
    private int Room => Math.Clamp(Model.Description.FuelAmountMax - Model.GetFuelAmount(_manager.TsNow.Now), 0, Model.Description.FuelAmountMax);

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_putAllButton, nameof(Button.Clicked), OnClick);
    }

    public void Show(LocationModel location, ClanBuildingModel building, BuildingModuleModel module, bool canUse)
    {
        (_location, _building, _module) = (location, building, module);
        // A null or empty fuel id fails the pattern too, so modules whose bonus burns nothing
        // don't get the button.
        var hasTank = canUse && module.ActiveBonus is { Description.FuelStackId.Length: > 0 };
        Owner.SetActive(hasTank);
        // Ends the listeners and routine of an earlier Show, even if this module has no tank; left
        // running, the routine would go on to read a bonus that may be null.
        Hide();
        if (!hasTank)
            return;

        ListenWhileShown(Carried, nameof(Carried.InventoryChanged), (IInventories _) => UpdateState());
        _refreshing = Run(RefreshEverySecond());
    }

    public void Hide()
    {
        EndListeningWhileShown();
        // The stopped routine stays in the field, so a later Hide or Show calls Stop on it again.
        _refreshing?.Stop();
    }

    private IEnumerator RefreshEverySecond()
    {
        while (true)
        {
            UpdateState();
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>
    /// A full tank is named before missing fuel, and null lifts the block.
    /// </summary>
    private void UpdateState() => _putAllButton.SetBlocked(
        Room == 0 ? "ui_clan_fuel_full".ToLocalized()
        : !Carried.GetAllStacks().Any(stack => stack.Id == FuelId) ? "ui_clan_fuel_none".ToLocalized()
        : null);

    private void OnClick()
    {
        List<IInventoryStack> removed = [];
        // The sync check comes first, so nothing is taken from the storage while the builder still
        // waits for its state.
        if (!_manager.ClanBuilderManager.IsWaitingStateSync
            && Model.GetFuelFromStorage(Storage, _manager.TsNow.Now, removed) is > 0 and var amount)
        {
            _manager.AnalyticsManager.SendResourceSpend(FuelId, "", amount, "fuel", "");
            _manager.WorldManager.GetBuilderConsole(_location).AddFuel(_building, _module, FuelId, amount, removed);
        }

        // Runs whether or not fuel was taken, so the button doesn't wait for the next tick.
        UpdateState();
    }
}
