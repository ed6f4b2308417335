/*
 * Shows how much of one item a collection has received, and offers itself as a target for dragged
 * stacks. Init must come before Show, which needs the manager to look up the item. Show reads the
 * needed and present amounts, then follows the collection's change event, which leads through
 * UpdateState to the count, bar and backgrounds. A drop changes no amount here: Selected hands the
 * cell on, and the slot moves only when the collection reports a change.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Home;

/// <summary>One item of a collection: how many have been brought. Stacks of the backpack can be dropped on it.</summary>
public sealed class CollectionItemController : ControllerBase, ISelectableUiElement<IInventoryCell>, IDropHandler, ITooltipInfoProvider
{
    private const string AddString = "+{0} {1}";

    [Authored] private Image _itemIcon;
    [Authored] private Text _name;
    [Authored] private Text _count;
    [Authored] private ProgressBar _bar;
    [Authored] private SceneObject _bgHighlight;
    [Authored] private SceneObject _bgEnough;
    [Authored] private Animator _scaleAnimation;

    private GameManager _manager = null!;
    private InventoryStackDescription? _item;
    private int _amount;
    private int _maxCount;

    /// <summary>The stack of a cell was dropped on it.</summary>
    public event Action<IInventoryCell>? Selected;

    private InventoryViewModel ViewModel => _manager.UiManager.InventoryViewModel;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(Get<Button>(), nameof(Button.Clicked), manager.SoundManager.PlayClickSound);
    }

    public void Show(BuildingCollection collection, string itemId, bool canUse)
    {
        // A slot can be shown again for another item, so the listeners of the previous one have to
        // go first.
        EndListeningWhileShown();
        _item = _manager.RunningWorld.References.InventoryStacks[itemId];
        _maxCount = collection.Description.Collections[itemId];
        _itemIcon.SetSprite(_item.Sprite);
        _name.SetTerm(_item.GetName(_manager.RunningPlayer.BattlepassLevel));
        // An item without an entry in Amounts counts as 0.
        UpdateState(collection.Amounts.GetValueOrDefault(itemId));
        ListenWhileShown(collection, nameof(collection.CollectionItemChanged), OnCollectionItemChanged);
        // Without canUse the slot still follows the amounts but doesn't light up during a drag.
        // OnDrop doesn't look at it, so the handler of Selected must check for itself.
        if (!canUse)
            return;
        ListenWhileShown(ViewModel, nameof(ViewModel.OnDragBegin), (IInventoryCell cell) => SetBg(cell.Stack?.Id == itemId));
        ListenWhileShown(ViewModel, nameof(ViewModel.OnDragEnd), (IInventoryCell _) => SetBg(highlight: false));
    }

    public void Hide() => EndListeningWhileShown();

    public void OnDrop(PointerEvent pointer)
    {
        // The cell comes from the inventory's view model, not from the pointer; with nothing
        // dragged the drop is ignored.
        if (ViewModel.Dragged is { } cell)
            Selected?.Invoke(cell);
    }

    public ITooltipModel? GetTooltipModel() =>
        _item is null ? null : TooltipModel.BuildFromId(_item.Id, _manager.RunningWorld);

    private void UpdateState(int amount)
    {
        // Must be stored before SetBg runs, which compares it with the needed amount.
        _amount = amount;
        _count.Value = $"{amount}/{_maxCount}";
        // The cast keeps the fraction: 3 of 4 gives 0.75, where whole numbers would give 0.
        _bar.Value = (float)amount / _maxCount;
        _bgEnough.SetActive(amount >= _maxCount);
        SetBg(highlight: false);
    }

    private void SetBg(bool highlight)
    {
        // At 2 of 5 the icon is faint until a matching stack is dragged, then it is opaque and
        // highlighted. At 5 of 5 it stays opaque and is not highlighted.
        _bgHighlight.SetActive(highlight && _amount < _maxCount);
        _itemIcon.SetAlpha(highlight || _amount >= _maxCount ? 1 : 0.4f);
    }

    private void OnCollectionItemChanged(BuildingCollection collection, string stackId, int oldAmount, int newAmount)
    {
        // The event covers the whole collection, so each slot picks out its own item.
        if (stackId != _item?.Id)
            return;
        _manager.SoundManager.PlaySound(UiSounds.Drop);
        _scaleAnimation.SetTrigger("Increase");
        UpdateState(newAmount);
        // With 5 needed, going from 3 to 5 gives only the completion notice, and going from 3 to 4
        // gives "+1" with the name. A fall below 5 gives no notice.
        if (newAmount >= _maxCount)
            Notify("ui_collection_complete_notify".ToLocalized(), NotifyHudType.Good);
        else if (newAmount > oldAmount)
        {
            Notify(
                AddString.SafeFormat(newAmount - oldAmount, _item.GetName(_manager.RunningPlayer.BattlepassLevel).ToLocalized()),
                NotifyHudType.Neutral);
        }

        // It rises over the item's own picture, whatever lies above.
        void Notify(string text, NotifyHudType type) =>
            UiNotifyHudController.ShowAt(_manager, text, _count.NoticePlace(), type, delay: 0.6f);
    }
}
