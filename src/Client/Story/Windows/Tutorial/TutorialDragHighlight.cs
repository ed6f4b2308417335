/*
 * Finds a cell with a fitting item and a cell it should go to, and runs a hand between them while
 * first one and then the other glows. Both ways of showing build a Filter and pass it to
 * RefreshVisual, which has FindMove look for the pair and restarts the routine only if the pair
 * has changed. While a move is shown, OnUpdate asks IsCompleted and then searches again with the
 * same filter, so the hand goes on to another item or disappears. Once it has disappeared, it
 * takes a new call to bring it back.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Items;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>A hand that drags an item to where the tutorial wants it, again and again, until the player has done so.</summary>
public sealed class TutorialDragHighlight : ControllerBase
{
    /// <summary>Seconds that the hand rests at each end.</summary>
    private const float AnimationDelay = 0.2f;

    [Authored] private Rect _root;
    [Authored] private Animator _animator;

    /// <summary>Parts of the way a second.</summary>
    [Authored] private float _moveSpeed = 1;

    private GameManager _manager = null!;
    private Filter _filter = new([], null, null, TargetMode.Equip);
    /// <summary>
    /// StackId is the item's id when the move was found, so that a cell whose content has changed
    /// makes a different move.
    /// </summary>
    private (IInventoryCell From, IInventoryCell To, string StackId)? _move;
    private Routine? _animation;
    private TutorialUiHighlight? _glowing;

    public enum TargetMode
    {
        Equip,

        /// <summary>Into an empty cell of the container that is open.</summary>
        Container,
    }

    /// <summary>The cells between which the hand moves; none while it is hidden.</summary>
    public (IInventoryCell From, IInventoryCell To)? Cells => _move is var (from, to, _) ? (from, to) : null;

    private Dictionary<IInventoryCell, InventoryCellController> Slots => _manager.UiManager.InventoryViewModel.Slots;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _root.Owner.SetActive(false);
    }

    public void Dispose()
    {
        // A filter without ids and tag accepts nothing, so this stops the routine and puts out the
        // glow before the object is destroyed. It reads the slots and so needs Init.
        Show([], null, null);
        Owner.Destroy();
    }

    /// <summary>Without ids and without a tag to include, the hand goes away.</summary>
    public void Show(IReadOnlyList<string>? stackIds, string? includeTagId, string? excludeTagId) =>
        RefreshVisual(new Filter(stackIds ?? [], includeTagId, excludeTagId, TargetMode.Equip));

    public void ShowToContainer(IReadOnlyList<string>? stackIds, string? includeTagId, string? excludeTagId) =>
        RefreshVisual(new Filter(stackIds ?? [], includeTagId, excludeTagId, TargetMode.Container));

    /// <summary>True without ids as well: that is how the hand is sent away.</summary>
    public bool CanShowToContainer(IReadOnlyList<string>? stackIds, string? includeTagId, string? excludeTagId) =>
        stackIds is not { Count: > 0 } || FindMove(new Filter(stackIds, includeTagId, excludeTagId, TargetMode.Container)) is not null;

    public bool IsCompleted()
    {
        // A move that can no longer be made counts as completed too: the source is empty, its item
        // is now excluded, or one of the cells is no longer shown.
        if (_move is not var (from, to, stackId) || from.Stack?.GetDescription() is not { } item || _filter.Excludes(item)
            || !Slots.TryGetValue(from, out var source) || !Slots.ContainsKey(to))
            return true;
        // Into a container, it is done once the drag is no longer possible, as when the target has
        // been filled. For equipping, it is done when the target holds the same item id or its tag
        // no longer suits the item.
        return _filter.Mode == TargetMode.Container
            ? source.Inventories?.CheckDragItemTo(from, to) != true
            : to.Stack?.GetDescription().Id == stackId || !item.Tags.Contains(to.Tag);
    }

    protected override void OnUpdate()
    {
        if (_move is not null && IsCompleted())
            RefreshVisual(_filter);
    }

    private (IInventoryCell From, IInventoryCell To, string StackId)? FindMove(Filter filter)
    {
        var own = _manager.Player?.Character.Inventories;
        var toContainer = filter.Mode == TargetMode.Container;
        // For a container the item must come from the player's own inventories, or the hand could
        // start in the container itself.
        var from = Slots.Keys.FirstOrDefault(
            cell => cell is { IsTag: false, Stack: { } held } && filter.Accepts(held) && (!toContainer || Slots[cell].Inventories == own));
        if (from?.Stack?.GetDescription() is not { } item)
            return null;
        // A cell that already holds the same item is passed over, since IsCompleted would end such
        // a move at once.
        var to = toContainer ? GetFirstEmptyContainerTargetCell(from) : Slots.Keys.FirstOrDefault(
            cell => cell is EquipInventoryCell && Slots[cell].Owner.ActiveInTree && item.Tags.Contains(cell.Tag)
                && cell.Stack?.GetDescription().Id != item.Id);
        return to is null ? null : (from, to, item.Id);
    }

    /// <summary>The first free cell of the container that is open beside the backpack.</summary>
    private IInventoryCell? GetFirstEmptyContainerTargetCell(IInventoryCell from)
    {
        var own = Slots[from].Inventories;
        // When no container is open, FirstOrDefault gives a pair with a null Value, and the result
        // is null.
        var container = Slots.FirstOrDefault(slot => slot.Key is not EquipInventoryCell && slot.Value.Inventories != own).Value?.Inventories;
        // The cell must be among the slots, because the animation looks up its controller there.
        return container?.InventoryParts.SelectMany(static part => part.Cells).FirstOrDefault(
            cell => !cell.IsTag && cell.IsEmpty() && Slots.ContainsKey(cell) && own?.CheckDragItemTo(from, cell) == true);
    }

    private void RefreshVisual(Filter filter)
    {
        // The filter is stored even when the move stays the same, as IsCompleted reads its mode
        // and excluded tag.
        var move = FindMove(_filter = filter);
        // An unchanged move keeps its running animation; starting again would throw the hand back
        // to the source.
        if (move == _move)
            return;
        _move = move;
        // Stopped before anything else changes, or the old routine would go on moving the hand and
        // switching the glow.
        _animation?.Stop();
        LetGlow(null);
        _root.Owner.SetActive(move is not null);
        if (move is not var (from, to, _))
            return;

        // Whoever plays by keys has it under the main key, unless that would use it up.
        if (from.Stack?.GetDescription().UseBehaviour is null)
            InventorySlotsController.Focus(Slots[from]);
        _animation = Run(Drag(Slots[from], Slots[to]));
    }

    private void LetGlow(TutorialUiHighlight? cell)
    {
        // The cell may have been destroyed since it was lit. The old glow goes out before the new
        // one is set, so one cell glows at a time.
        if (_glowing.Alive())
            _glowing.SetEnabled(false);
        (_glowing = cell)?.SetEnabled(true);
    }

    private IEnumerator Drag(InventoryCellController source, InventoryCellController target)
    {
        var (from, to) = ((Rect)source.Transform, (Rect)target.Transform);
        while (true)
        {
            // The layout is brought up to date first, so that the hand starts from where the cells
            // now are.
            Stage.Ui.RebuildAll();
            Place(0);
            _animator.SetTrigger("drag");
            LetGlow(source.TutorialUiHighlight);
            yield return Wait.Seconds(AnimationDelay);
            LetGlow(target.TutorialUiHighlight);
            // At a speed of 1 the way takes about a second, at 2 half of one. A step can pass 1
            // and end the loop early, so the end is placed separately below.
            for (var t = Stage.Time.Delta * _moveSpeed; t < 1; t += Stage.Time.Delta * _moveSpeed)
            {
                Place(t);
                yield return null;
            }

            Place(1);
            _animator.SetTrigger("drop");
            yield return Wait.Seconds(AnimationDelay);
            yield return null;
        }

        // The areas are read at each step, so the hand follows cells that move on the screen.
        void Place(float t) => _root.Position = new Vector3(Vector2.Lerp(from.ScreenArea().Center, to.ScreenArea().Center, t), 0);
    }

    private sealed record Filter(IReadOnlyList<string> StackIds, string? IncludeTagId, string? ExcludeTagId, TargetMode Mode)
    {
        public bool Accepts(IInventoryStack stack)
        {
            var item = stack.GetDescription();
            // With ids the item must have one of them, and the tag too if one is given: id "a"
            // with tag "b" takes only an "a" that is tagged "b". Without ids the tag alone
            // decides, and without both nothing fits.
            return (StackIds.Count > 0 ? StackIds.Contains(item.Id) : !string.IsNullOrEmpty(IncludeTagId))
                && (string.IsNullOrEmpty(IncludeTagId) || item.Tags.Contains(IncludeTagId)) && !Excludes(item);
        }

        public bool Excludes(InventoryStackDescription item) => !string.IsNullOrEmpty(ExcludeTagId) && item.Tags.Contains(ExcludeTagId);
    }
}
