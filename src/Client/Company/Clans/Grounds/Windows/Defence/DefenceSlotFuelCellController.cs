/*
 * Shows the fuel of one defence slot and passes items dropped or double-clicked here to the slot's
 * equip helper. Init has to come before Show, which reads the clock through the manager. Show
 * binds the slot's events and starts a routine that runs once a second; both lead to
 * UpdateAmounts, which works out the whole display anew from the current time. The amount found
 * there is kept in _lastAmount, against which OnFuelChanged measures a gain and by which the
 * tooltip is allowed.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Company;

/// <summary>What the defender lives on: food can be dropped here.</summary>
public sealed class DefenceSlotFuelCellController : ControllerBase, IDropHandler, ITooltipInfoProvider
{
    private const string AddString = "+{0} {1}";

    [Authored] private Image _icon;
    [Authored] private SceneObject _bgHighlight;
    [Authored] private SceneObject _bgNoFuel;
    [Authored] private SceneObject _noFuelCellRoot;
    [Authored] private ProgressBar _progress;
    [Authored] private Text _countLabel;
    [Authored] private Text _timer;

    private GameManager _manager = null!;
    private DefenceSlotEquipHelper? _equipHelper;
    private Routine? _refreshing;
    private float _lastAmount;

    private InventoryViewModel ViewModel => _manager.UiManager.InventoryViewModel;

    /// <summary>
    /// Needs a helper, so it can be read only between Show and Hide; other callers have to test
    /// _equipHelper first.
    /// </summary>
    private DefenceSlotFuel Fuel => _equipHelper!.DefenceSlot.Fuel;

    private double Now => _manager.TsNow.Now;

    public void Init(GameManager manager) => _manager = manager;

    public void Show(DefenceSlotEquipHelper equipHelper)
    {
        // Show may follow another Show without a Hide, so the listeners of the former slot are
        // dropped here.
        EndListeningWhileShown();
        _equipHelper = equipHelper;
        // Taken before listening begins, so that the first change is measured against this slot
        // and not the one shown before.
        _lastAmount = Fuel.GetFuelAmount(Now);
        _bgHighlight.SetActive(false);
        ListenWhileShown(Fuel, nameof(Fuel.OnChanged), OnFuelChanged);
        ListenWhileShown(equipHelper.DefenceSlot, nameof(DefenceSlot.OnCharacterChanged), UpdateAmounts);
        // Lights up for a dragged stack that CheckFuel accepts; a cell without a stack leaves it
        // dark.
        ListenWhileShown(ViewModel, nameof(ViewModel.OnDragBegin), (IInventoryCell cell) =>
            _bgHighlight.SetActive(cell.Stack is { } stack && Fuel.CheckFuel(stack)));
        ListenWhileShown(ViewModel, nameof(ViewModel.OnDragEnd), (IInventoryCell _) => _bgHighlight.SetActive(false));
        ListenWhileShown(ViewModel, nameof(ViewModel.OnDoubleClick), equipHelper.CollectFuel);
        _refreshing?.Stop();
        _refreshing = Run(RefreshEverySecond());
    }

    public void Hide()
    {
        // Listeners and routine end before the helper is cleared, because UpdateAmounts reads the
        // slot through it.
        EndListeningWhileShown();
        _refreshing?.Stop();
        _equipHelper = null;
    }

    public void OnDrop(PointerEvent pointer)
    {
        if (ViewModel.Dragged is { } cell)
            _equipHelper?.CollectFuel(cell);
    }

    /// <summary>
    /// The helper is tested first, since Fuel would fail without one. The amount is that of the
    /// last update, not of this moment.
    /// </summary>
    public ITooltipModel? GetTooltipModel() =>
        _equipHelper is not null && Fuel is { StackId: { Length: > 0 } id } && _lastAmount > 0
            ? TooltipModel.BuildFromId(id, _manager.RunningWorld)
            : null;

    private IEnumerator RefreshEverySecond()
    {
        while (true)
        {
            UpdateAmounts();
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>The item that is being eaten counts as a whole one; the bar shows what is left of it.</summary>
    private void UpdateAmounts()
    {
        _lastAmount = Fuel.GetFuelAmount(Now);
        var hasFuel = _lastAmount > 0;
        // A dictionary takes no null key, hence the fallback. An id that isn't found gives no
        // item, and so no sprite.
        var item = _manager.RunningWorld.References.InventoryStacks.GetValueOrDefault(Fuel.StackId ?? "");
        _icon.SetSprite(hasFuel ? item?.Sprite : null);
        _noFuelCellRoot.SetActive(!hasFuel);
        _progress.Owner.SetActive(hasFuel);
        _bgNoFuel.SetActive(!hasFuel && _equipHelper!.DefenceSlot.HasCharacter);
        _countLabel.Value = hasFuel ? ((int)MathF.Ceiling(_lastAmount)).ToStringLookup() : "";
        // An amount of 2.3 gives the label 3 and a bar at 0.3. At exactly 2 the fraction is 0, but
        // the next item is still whole, so the label is 2 and the bar is full.
        var open = _lastAmount - MathF.Truncate(_lastAmount);
        _progress.Value = open == 0 && hasFuel ? 1 : open;
        var left = Fuel.GetRemainingTime(Now);
        _timer.ShowText(left > 0 ? TextHelper.ParsTime(left, isShort: false) : null);
    }

    private void OnFuelChanged(bool notify)
    {
        // Both sides are cut to whole items before subtracting: from 1.4 to 3.4 the gain is 3 - 1
        // = 2. Eating makes it zero or less and gives no notice. This has to precede
        // UpdateAmounts, which overwrites _lastAmount.
        var gain = (int)Fuel.GetFuelAmount(Now) - (int)_lastAmount;
        if (gain > 0 && notify)
        {
            var name = _manager.RunningWorld.References.InventoryStacks.GetValueOrDefault(Fuel.StackId ?? "")?.Name.ToLocalized() ?? "";
            _manager.SoundManager.PlaySound(UiSounds.Drop);
            UiNotifyHudController.ShowAt(_manager, AddString.SafeFormat(gain, name), this.NoticePlace(), delay: 0.6f);
        }

        UpdateAmounts();
    }
}
