/*
 * Moves stacks from the given cells to the character in one go and then holds the action open for
 * a short tail. OnUpdate drives it: the first call takes nothing, the second runs TakeAll, and
 * later ones count down _endingTime until CallCompleted. Incapacity cancels the action before the
 * taking but completes it afterwards, when the stacks have already been handled.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Model.Places;

/// <summary>Tells how much of a stack was taken and how much stays, and whether it was marked as loot.</summary>
public delegate void QuickLootedHandler(IInventoryStack stack, int taken, int rest, bool wasLoot);

/// <summary>Takes what fits from some cells of a corpse or a container.</summary>
public sealed class QuickLootAction(
    CharacterModel character, CharacterModel? corpse, Vector3 originPosition, IReadOnlyList<IInventoryCell> cells, bool animate,
    World world)
    : CharacterAction("quick_loot", character, world)
{
    private float _endingTime = 0.25f;
    private bool _updatedOnce;
    private bool _taken;

    public event QuickLootedHandler? OnQuickLooted;

    public bool Animate { get; } = animate;

    protected override void OnUpdate(double dt)
    {
        if (_taken)
        {
            _endingTime -= (float)dt;
            if (_endingTime < 0 || Character.States.IsIncapacitated)
                CallCompleted();
        }
        else if (Character.States.IsIncapacitated)
        {
            Cancel();
        }
        else if (_updatedOnce)
        {
            TakeAll();
        }

        // The first update only gives the view time to subscribe.
        _updatedOnce = true;
    }

    private void TakeAll()
    {
        // Set before the loop, so that the next update goes to the countdown and the cells are not
        // gone through again.
        _taken = true;
        Character.SetDirectionTo(originPosition);
        foreach (var cell in cells)
        {
            if (cell.Stack is not { } stack)
                continue;

            Take(cell, stack);
            corpse?.SetCorpseLooted();
        }
    }

    private void Take(IInventoryCell cell, IInventoryStack stack)
    {
        // Both are read first, because the flag is cleared for the add and the amount may shrink
        // in it: of 10 with 4 left over, 6 count as taken.
        var (wasLoot, amount) = (stack.IsLoot, stack.GetAmount());
        stack.IsLoot = false;
        var fits = (stack.GetDescription().QuickLootEquip && Character.Equip.Add(stack)) || Character.Inventories.Add(stack);
        if (fits)
            cell.Remove();
        else
            stack.IsLoot = wasLoot;

        var rest = fits ? 0 : stack.GetAmount();
        if (wasLoot && Character.IsPlayer)
            World.WorldEventBus.Sendloot(stack.Id, amount - rest);
        OnQuickLooted?.Invoke(stack, amount - rest, rest, wasLoot);
    }
}
