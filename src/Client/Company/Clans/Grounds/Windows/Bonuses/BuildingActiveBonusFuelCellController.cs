/*
 * Draws a module's fuel as icon, count and bar, and takes in fuel that is dropped on it or
 * double-clicked in the inventory. Show ties it to one module and to the inventory's drag events;
 * the owning panel then calls UpdateAmounts at each refresh. Both gestures end in Collect, which
 * takes the fuel from the cell and reports it to the builder console. The sound and the notice
 * come later, from the model's fuel event.
 */
using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Support;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Company;

/// <summary>The tank of a module: stacks of its fuel can be dropped on it.</summary>
public sealed class BuildingActiveBonusFuelCellController : ControllerBase, IDropHandler, ITooltipInfoProvider
{
    private const string AddString = "+{0} {1}";

    [Authored] private Image _itemIcon;
    [Authored] private SceneObject _bgHighlight;
    [Authored] private Text _countLabel;
    [Authored] private ProgressBar _fuelLevel;

    private GameManager _manager = null!;
    private LocationModel _location = null!;
    private ClanBuildingModel _building = null!;
    private BuildingModuleModel? _module;
    private bool _canUse;
    /// <summary>
    /// The amount drawn last. The highlight uses it to see whether the tank is full, and
    /// OnFuelChanged to tell how much was added.
    /// </summary>
    private int _lastAmount;

    private BuildingActiveBonusModel Model => _module!.ActiveBonus!;

    private InventoryViewModel ViewModel => _manager.UiManager.InventoryViewModel;

    private InventoryStackDescription Fuel => _manager.RunningWorld.References.InventoryStacks[Model.Description.FuelStackId];

    public void Init(GameManager manager) => _manager = manager;

    public void Show(LocationModel location, ClanBuildingModel building, BuildingModuleModel module, bool canUse)
    {
        // Show may be called again for another module; without this the listeners of the earlier
        // call would stay beside the new ones.
        EndListeningWhileShown();
        (_location, _building, _module, _canUse) = (location, building, module, canUse);
        _itemIcon.SetSprite(Fuel.Sprite);
        SetHighlight(false);
        ListenWhileShown(Model, nameof(Model.OnFuelChanged), OnFuelChanged);
        // Lights up only for a stack of this module's fuel, and only while the tank has room.
        ListenWhileShown(ViewModel, nameof(ViewModel.OnDragBegin), (IInventoryCell cell) =>
            SetHighlight(cell.Stack?.Id == Fuel.Id && _lastAmount < Model.Description.FuelAmountMax));
        ListenWhileShown(ViewModel, nameof(ViewModel.OnDragEnd), (IInventoryCell _) => SetHighlight(false));
        ListenWhileShown(ViewModel, nameof(ViewModel.OnDoubleClick), Collect);
        UpdateAmounts();
    }

    public void UpdateAmounts()
    {
        _lastAmount = Model.GetFuelAmount(_manager.TsNow.Now);
        _countLabel.ShowFraction(_lastAmount, Model.Description.FuelAmountMax);
        // The cast keeps the fraction, so 30 of 120 gives 0.25, and the lower bound of 1 avoids
        // dividing by a maximum of 0.
        _fuelLevel.Value = (float)_lastAmount / Math.Max(Model.Description.FuelAmountMax, 1);
    }

    public void OnDrop(PointerEvent pointer)
    {
        // The dragged cell comes from the inventory's view model, not from the pointer; with
        // nothing dragged the drop is ignored.
        if (ViewModel.Dragged is { } cell)
            Collect(cell);
    }

    /// <summary>
    /// Null until the first Show, as the fuel is known only through the module.
    /// </summary>
    public ITooltipModel? GetTooltipModel() => _module is null ? null : TooltipModel.BuildFromId(Fuel.Id, _manager.RunningWorld);

    private void SetHighlight(bool isHighlighted) => _bgHighlight.SetActive(isHighlighted && _canUse);

    private void Collect(IInventoryCell cell)
    {
        if (!_canUse || _manager.ClanBuilderManager.IsWaitingStateSync || cell.Stack is not { } carried)
            return;

        // Copied before the fuel is taken, so the copy still describes the stack as it was
        // carried.
        var stack = carried.Clone();
        if (Model.GetFuelFromCell(cell, _manager.TsNow.Now) is not (> 0 and var amount))
            return;

        // ChangeAmount is given a difference: if 20 are taken from a stack of 50, the copy changes
        // by -30 and stands for just the 20 that went into the tank.
        stack.ChangeAmount(amount - stack.GetAmount());
        _manager.AnalyticsManager.SendResourceSpend(stack.Id, "", amount, "fuel", "");
        _manager.WorldManager.GetBuilderConsole(_location).AddFuel(_building, _module!, stack.Id, amount, [stack]);
    }

    private void OnFuelChanged()
    {
        // Read first, because UpdateAmounts overwrites it. A rise from 40 to 60 is announced as
        // +20, while burnt fuel only redraws the cell.
        var before = _lastAmount;
        UpdateAmounts();
        if (_lastAmount <= before)
            return;

        _manager.SoundManager.PlaySound(UiSounds.Drop);
        var name = Fuel.GetName(_manager.RunningPlayer.BattlepassLevel).ToLocalized();
        UiNotifyHudController.ShowAt(_manager, AddString.SafeFormat(_lastAmount - before, name), this.NoticePlace(), delay: 0.6f);
    }
}
