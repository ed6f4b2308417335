/*
 * Moves items between a container and the backpack. OnShow sets up the slots and the drag-and-drop
 * handler from Context.Inventories and listens to both sides; a change only marks the window
 * stale, and OnLateUpdate then works out the buttons anew. Take-all and put-all share
 * MergeInventories, which differs only in direction. OnHide stops the routines and lets go of the
 * handler and the slots. Derived windows can replace the slot and handler setup.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>What a chest, a body or a sack holds, beside the backpack.</summary>
[TypeKey<DialogController>(LootDialog.Id)]
public class LootDialog : BackpackDialog<LootDialogContext>
{
    public const string Id = "loot";

    /// <summary>Seconds between taking the last item and closing.</summary>
    private const float CloseDelay = 0.2f;

    [Authored] protected InventorySlotsController _inventorySlots;
    [Authored] protected SceneObject _buttonsRoot;
    [Authored] protected Button _sortButton;
    [Authored] private ScrollView _lootScroll;
    [Authored] private Button _takeAllButton;
    [Authored] private Text _takeAllLabel;
    [Authored] private SceneObject _takeAllKey;
    [Authored] private Color _mainColor;
    [Authored] private Color _mainTextColor;
    [Authored] private Color _sideColor;
    [Authored] private Color _sideTextColor;
    [Authored] private Button _putAllButton;
    [Authored] private EmbeddedPanelTitleController _embeddedPanelTitle;

    /// <summary>
    /// Set by a change on either side and cleared by UpdateButtons, so a burst of twenty changes in
    /// one frame costs one refresh instead of twenty.
    /// </summary>
    private bool _isStale;

    /// <summary>A lesson can end, or begin, while the window is open.</summary>
    private bool _isPutAllHidden;

    protected override DialogContext MakeDefaultContext() => new LootDialogContext(DialogId);

    /// <summary>As a tab of a workbench it shows the container that the workbench fills.</summary>
    protected override bool TrySetContext(DialogContext context) => base.TrySetContext(
        context is WorkbenchCraftDialogContext workbench && workbench.TryGetContainerForWorkbench(out var container)
            ? LootDialogContext.ForWorkbench(DialogId, container, workbench)
            : context);

    protected override void OnInit()
    {
        _embeddedPanelTitle.Init(_manager);
        Listen(_takeAllButton, nameof(Button.Clicked), CallTakeAll);
        Listen(_putAllButton, nameof(Button.Clicked), CallPutAll);
        Listen(_sortButton, nameof(Button.Clicked), SortLoot);
    }

    protected override void OnShow()
    {
        _inventorySlots.Owner.SetActive(Context.Inventories is not null);
        // Runs before the null check below, so that a window without inventories still gets its
        // buttons blocked.
        UpdateButtons();
        _takeAllLabel.Term = Context.CloseAfterTakeAll ? "ui_loot_take_all_and_close_button" : "ui_loot_take_all_button";
        ShowMainButton();
        if (Context.Building is { } building)
            _embeddedPanelTitle.Show(Context.Location, building);
        else
            _embeddedPanelTitle.Show(Context.TitleText, Context.TitleIcon);
        if (Context.Inventories is not { } loot)
            return;

        ListenWhileShown(World.Player.Character, nameof(CharacterModel.OnHit), OnPlayerHit);
        WhenChanged(Own, () => _isStale = true);
        WhenChanged(loot, () => _isStale = true);
        Backpack.GamepadHints.Setup(GamepadInventoryHints.Mode.Loot);
        InitSlotsAndDragDropHandler(loot);
        _manager.BattleController?.BattleAnalytics?.TrackPlayerSeenInventories(loot);
        _lootScroll.NormalizedPosition = Vector2.UnitY;
        Backpack.InventorySlots.SetStackValidator(CreateBackpackValidator(loot));
    }

    /// <summary>One comes to a chest of one's own to put things in, and to all else to take them.</summary>
    public override void SelectDefaultControl()
    {
        // The left one of the pair is tried first. The right one is asked only if that has no item
        // to select, and the base choice is the last resort.
        var (first, second) =
            Context.Building is null ? (_inventorySlots, Backpack.InventorySlots) : (Backpack.InventorySlots, _inventorySlots);
        if (!first.SelectFirstItem() && !second.SelectFirstItem())
            base.SelectDefaultControl();
    }

    protected override void OnHide()
    {
        // Stops a CloseSoon that is still waiting; otherwise it could hide the window after it has
        // been opened again.
        StopAll();
        base.OnHide();
        _isStale = false;
        _inventorySlots.Dispose();
        // Happens on closing, whether or not something was taken. Contexts that aren't of a body
        // have no character and skip it.
        Context.Character?.SetCorpseLooted();
    }

    protected override void OnLateUpdate()
    {
        // The lesson's flag is polled by comparing it with the value that the buttons were last
        // drawn with.
        if (_isStale || _isPutAllHidden != World.Tutorial.TutorialUi.DialogButtonsHidden)
            UpdateButtons();
    }

    /// <summary>
    /// OnShow calls this only when there are inventories. An override should also keep its handler
    /// in DragDropHandler, because the base OnHide disposes what is stored there.
    /// </summary>
    protected virtual void InitSlotsAndDragDropHandler(IInventories loot)
    {
        _inventorySlots.Init(_manager, loot);
        DragDropHandler = new InventoryDragDropHandler(_manager, loot, useDoubleClick: true);
        Backpack.SetLootInventories(loot);
    }

    /// <summary>
    /// Gives the term that says why a button is blocked, or null if it may be pressed. The order
    /// matters: an empty source is named first, then a lesson's ban, and lack of room only when
    /// neither applies.
    /// </summary>
    private static string? GetRefusal(IInventories? source, bool canMove, bool isForbidden, string emptyTerm, string fullTerm)
    {
        if (source is null || source.IsEmpty())
            return emptyTerm;
        return isForbidden ? "ui_use_blocked_not_now" : canMove ? null : fullTerm;
    }

    /// <summary>Containers that take only some items dim the others in the backpack.</summary>
    private IStackValidator CreateBackpackValidator(IInventories loot) =>
        Context.Building?.Description is BaseContainerBuildingDescription container
        && container.ContainerType.HasFlag(ContainerType.StorageContainer) && loot.Cells.All(static cell => cell.IsTag)
            ? new TagStackValidator(loot.BuilderPutAllHelperGetTagsFromInventories())
            : new DefaultStackValidator();

    /// <summary>The key that has opened a chest of one's own would empty it when it is pressed twice.</summary>
    private void ShowMainButton()
    {
        // The mask is nonzero if either flag is set, so one of the two is enough. Such a container
        // gets the side colours and no key hint on the take-all button.
        var isStore = Context.Building?.Description is BaseContainerBuildingDescription container
            && (container.ContainerType & (ContainerType.Default | ContainerType.StorageContainer)) != 0;
        _takeAllKey.SetActive(!isStore);
        (_takeAllButton.Owner.Get<Image>()!.Color, _takeAllLabel.Color) =
            isStore ? (_sideColor, _sideTextColor) : (_mainColor, _mainTextColor);
    }

    private void UpdateButtons()
    {
        // The flags are brought up to date first, so that OnLateUpdate doesn't ask for the same
        // refresh again in the next frame.
        var (loot, tutorial) = (Context.Inventories, World.Tutorial.TutorialUi);
        (_isStale, _isPutAllHidden) = (false, tutorial.DialogButtonsHidden);
        var canTake = loot is not null && LootTransfer.AnyStackMove(loot, Own);
        var canPut = loot is not null && LootTransfer.AnyStackMove(Own, loot);
        _takeAllButton.SetBlocked(
            GetRefusal(loot, canTake, tutorial.TakeAllButtonHidden, "ui_loot_blocked_empty", "ui_loot_no_room_for_rest")?.ToLocalized());
        // This term is seen only when the backpack has goods, no lesson forbids moving them and
        // still no stack can go in. It tells a container that keeps its cells from the other
        // cases.
        var full = loot is not null && LootTransfer.KeepsCells(loot) ? "ui_loot_blocked_kept" : "ui_loot_blocked_nothing";
        _putAllButton.SetBlocked(GetRefusal(Own, canPut, tutorial.DialogButtonsHidden, "ui_loot_blocked_no_goods", full)?.ToLocalized());
        _sortButton.SetBlocked(loot is null || loot.IsEmpty() ? "ui_loot_blocked_empty".ToLocalized() : null);
    }

    /// <param name="take">Into the backpack, rather than out of it.</param>
    private void MergeInventories(bool take)
    {
        if (Context.Inventories is not { } loot)
            return;
        _manager.SoundManager.PlayClickSound();
        // Source and target swap with the direction: take moves from the loot to the backpack, and
        // its opposite from the backpack to the loot.
        LootTransfer.MoveAll(World, take ? loot : Own, take ? Own : loot);
    }

    private void CallTakeAll()
    {
        MergeInventories(take: true);
        // Checked after the move, so that anything left behind for want of room keeps the window
        // open.
        if (Context is { CloseAfterTakeAll: true, Inventories: { } loot } && loot.IsEmpty())
            Run(CloseSoon());
    }

    private void CallPutAll() => MergeInventories(take: false);

    private void SortLoot()
    {
        if (Context.Inventories is { } loot)
            Backpack.SortInventory(loot);
    }

    private void OnPlayerHit(HitParams hit)
    {
        // Harm without an attacker leaves the windows open.
        if (hit.Attacker is not null)
            _manager.DialogsManager.CloseAllDialogs();
    }

    private IEnumerator CloseSoon()
    {
        yield return Wait.Seconds(CloseDelay);
        Hide();
    }
}
