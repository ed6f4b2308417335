/*
 * Binds one reusable row to a delivery. Init wires the button and tooltip once, Show replaces the
 * bound item and redraws everything, and Hide unbinds it, so the same row can serve many items in
 * turn. Show draws either a stack or, for an item without a stack description, donuts, and then
 * sets the parts common to both. A click goes through Take, which applies the item directly or
 * opens the dialog for a loot box; changes of its count come back through OnCountChanged.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Story;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Shop;

/// <summary>One delivery: what it is, where it came from, how long it keeps, and the button that takes it.</summary>
public sealed class ShopV2InboxItemController : ControllerBase, IInstantiableUiElement
{
    [Authored] private Image _icon;
    [Authored] private Image _secondIcon;
    [Authored] private Text _amountLabel;
    [Authored] private Text _name;
    [Authored] private ShopV2InboxItemBackgroundController _background;
    [Authored] private Button _button;
    [Authored] private Text _buttonLabel;
    [Authored] private CellCommonController _cellCommon;
    [Authored] private TooltipProviderController _tooltip;
    [Authored] private TimerCoroutineController _timer;
    [Authored] private TutorialUiHighlight _highlight;

    private GameManager _manager = null!;

    /// <summary>Its button has the focus.</summary>
    public event Action? OnSelected;

    [NotAuthored] public ShopV2InboxItem? Model { get; private set; }

    private World World => _manager.RunningWorld;

    public void Init(GameManager manager)
    {
        _manager = manager;
        // The function reads Model when the tooltip is asked for, so it needs no new setup when
        // the row gets another item.
        _tooltip.Setup(() => Model is null ? null : TooltipModel.BuildFromShopInboxItem(Model, World));
        Listen(_button, nameof(Button.Clicked), Take);
        Listen(_button.Get<SelectionHandler>(), nameof(SelectionHandler.OnSelected), () => OnSelected?.Invoke());
    }

    public void Show(ShopV2InboxItem item)
    {
        // Drops the listener on the previous item first; otherwise a reused row would go on
        // showing that item's count.
        Hide();
        Model = item;
        ListenWhileShown(item, nameof(item.Changed), OnCountChanged);
        if (item.GetStackDescription() is { } stack)
            ShowStack(item, stack);
        else
            ShowDonuts();

        var isBox = item.IsLootbox(out var box);
        _buttonLabel.Term = isBox ? "ui_loot_box_open_button" : "ui_store_take_button";
        // A loot box is registered under the id of its description, other deliveries under the id
        // of the item itself.
        _highlight.Register(_manager.SceneController, box?.Id ?? item.Id);
        _background.Setup(item.ItemType);
        _amountLabel.ShowNumber(item.Count, "x");
        // An ExpiringTs of 0 means no expiry, and the timer is hidden.
        _timer.Owner.SetActive(item.ExpiringTs > 0);
        _timer.ShowUntil(item.ExpiringTs);
    }

    public void Hide()
    {
        EndListeningWhileShown();
        Model = null;
    }

    public void Select() => _button.Select();

    private void ShowDonuts()
    {
        // Donuts have no inventory stack, so their icon and name come from the resource view
        // descriptions.
        var view = World.References.ResourceViewDescriptions[ShopV2Inbox.DonutId];
        _icon.SetSprite(view.Icon);
        _secondIcon.ShowSprite(null);
        _name.SetTerm(view.Name);
        // The row may have last shown a single item with its label hidden, so the label is
        // switched on again here.
        _amountLabel.Owner.SetActive(true);
        _cellCommon.Setup(Rarity.Unknown);
    }

    private void ShowStack(ShopV2InboxItem item, InventoryStackDescription stack)
    {
        var level = World.Player.BattlepassLevel;
        _icon.SetSprite(stack.Sprite);
        _secondIcon.ShowSprite(stack.SecondSprite);
        // Egg names are put together from size and element; other stacks take the name that
        // belongs to the player's battle pass level.
        _name.SetLocalizedText(stack.PetEggDescription is { } egg
            ? "mur_egg_name".ToLocalized(egg.Size.ToLocalized(), (egg.GetElement()?.Name ?? "").ToLocalized())
            : stack.GetName(level).ToLocalized());
        // A stack that holds at most one needs no number, unless it is an egg. The text itself is
        // written afterwards, in Show.
        _amountLabel.Owner.SetActive(stack.PetEggDescription is not null || stack.MaxAmount > 1);
        _cellCommon.Setup(_manager, stack.GetRarity(level), item);
    }

    private void Take()
    {
        if (Model is not { } item)
            return;

        _manager.SoundManager.PlayClickSound();
        // Loot boxes aren't applied here. The box is handed to its dialog only if at least one can
        // be taken; otherwise the player is told that the backpack is full.
        if (!item.IsLootbox(out var description))
            item.TakeAndApply(World.Player);
        else if (new Lootbox(description, item, World) is var box && box.CanTakeCount() > 0)
            _manager.DialogsManager.Get<GachaOpenDialog>()?.Show(box);
        else
            TellOfFullBackpack();
    }

    private void OnCountChanged(int before, int now)
    {
        // A change event with equal counts, such as 3 and 3, reports an attempt that took nothing,
        // which is answered with the notice about the full backpack.
        if (before == now)
            TellOfFullBackpack();
        _amountLabel.ShowNumber(now, "x");
    }

    private void TellOfFullBackpack() =>
        _manager.UiManager.NotifyManager.ShowBad("ui_notify_inventory_is_full".ToLocalized(), _button.Transform.Position);
}
