/*
 * Follows the player's use target and mirrors its loot in a fixed row of cells. SetTarget decides
 * whether the target counts, moves the loot subscription to it and calls UpdateVisual, which also
 * runs at each change of that loot. A click on a cell returns through TryStartQuickLoot, which
 * issues a quick loot command for that one cell.
 */
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Shows what the chest or body in front of the player holds; a click takes an item without opening a window.</summary>
public sealed class QuickLootController : BattleHudPart
{
    private readonly Subscriptions _lootEvents = new();
    /// <summary>
    /// Made once on first use and then reused for each new target.
    /// </summary>
    private Action<IInventories>? _onLootChanged;

    [Authored] private SceneObject _root;
    [Authored] private QuickLootCellController[] _cells;

    private ILootableController? _lootTarget;
    private bool _isVisible = true;
    private bool _targetLootedOnce;

    public void SetVisible(bool isVisible)
    {
        // Before OnInit only the wish is stored; OnInit then applies it through SetTarget.
        _isVisible = isVisible;
        if (IsInited)
            SetTarget(Targets.UseTarget);
    }

    public void SetInteractable(bool interactable)
    {
        foreach (var cell in _cells)
            cell.SetInteractable(interactable);
    }

    protected override void OnInit()
    {
        Listen(Targets, nameof(PlayerTargetDetection.OnUseVisionChange), SetTarget);
        foreach (var cell in _cells)
        {
            cell.Init(Manager);
            Listen(cell, nameof(cell.OnClick), TryStartQuickLoot);
        }
        SetTarget(Targets.UseTarget);
    }

    protected override void OnDispose()
    {
        // Ends the subscription to the loot, which belongs to the target and not to this part.
        SetTarget(null);
        foreach (var cell in _cells)
            cell.Dispose();
    }

    private void SetTarget(IUseTargetController? useTarget)
    {
        // While the bar is hidden, or the target is locked or holds no loot, this is null, and the
        // bar empties itself.
        var lootable = _isVisible && useTarget is ILootableController { IsUnlocked: true } unlocked ? unlocked : null;
        // The same target reported again keeps its subscription and its _targetLootedOnce; only
        // the picture is refreshed.
        if (lootable != _lootTarget)
        {
            (_lootTarget, _targetLootedOnce) = (lootable, false);
            _lootEvents.End();
            _lootEvents.Add(lootable?.Loot, nameof(IInventories.InventoryChanged), _onLootChanged ??= _ => UpdateVisual());
        }
        UpdateVisual();
    }

    private void UpdateVisual()
    {
        var shown = 0;
        if (_lootTarget?.Loot is { } loot)
        {
            foreach (var cell in loot.Cells)
            {
                // Empty cells are skipped, so the items close up. With four places and five items
                // the fifth is left out until one of the others is gone.
                if (!cell.IsEmpty() && shown < _cells.Length)
                    _cells[shown++].SetStack(cell);
            }
        }
        _root.SetActive(shown > 0);
        // Clears the places left over; shown goes on from the number of items drawn.
        while (shown < _cells.Length)
            _cells[shown++].SetStack(null);
    }

    private void TryStartQuickLoot(IInventoryCell cell)
    {
        if (_lootTarget is not IUseTargetController useTarget || cell.Stack is not { } stack)
            return;
        var item = stack.GetDescription();
        if (Hero.Inventories.StackAmountFreeSpace(item) < 1)
        {
            InventoryStackActionViewNotify.ShowNotify(Battle, item, 0, stack.GetAmount());
            return;
        }
        // The last argument is true only for the first quick loot from this target; a change of
        // target sets it back.
        HeroController.Command.QuickLoot(useTarget, [cell], isPlayer: true, null, !_targetLootedOnce);
        _targetLootedOnce = true;
    }
}
