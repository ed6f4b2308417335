/*
 * Holds at most one stack and mirrors it into the saved cell data, so what is saved follows what
 * lies here. A stack saved earlier is rebuilt and attached on construction; later ones come and go
 * through Add and Remove, which announce the change after the cell has been updated. The checks
 * only answer questions: Add and Remove consult none of them, so callers such as LootTransfer ask
 * first.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Items;

/// <summary>A cell that does nothing but hold a stack.</summary>
public class InventoryCell : IInventoryCell
{
    private readonly InventoryCellData _data;
    private bool _locked;

    public InventoryCell(CharacterModel? character, InventoryCellDescription description, InventoryCellData data, World world)
    {
        Character = character;
        Description = description;
        World = world;
        _data = data;
        // Attaches directly instead of through Add, so loading neither clones the stack nor raises
        // events.
        if (data.Stack is not null)
            StackAttach(CreateInventoryStackFromData(data.Stack, world));
    }

    public event InventoryCellHandler? Changed;
    public event InventoryCellAddStackHandler? StackAdded;
    public event InventoryCellRemoveStackHandler? StackRemoved;
    public event InventoryCellHandler? BrokenChanged;

    public InventoryCellDescription Description { get; }

    /// <summary>The owner, if that is a character.</summary>
    public CharacterModel? Character { get; }

    public IInventoryStack? Stack { get; private set; }
    public string Id => Description.Id;
    public string Type => Description.Type;
    public bool IsTag => Description.IsTag;
    public string Tag => Description.Tag;
    public bool IsTakeOnly { get; set; }
    public bool IsPutOnly { get; set; }

    public bool IsBroken
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            BrokenChanged?.Invoke(this);
        }
    }

    protected World World { get; }

    public static IInventoryStack CreateInventoryStackFromData(InventoryStackData data, World world)
    {
        var description = world.References.InventoryStacks[data.Id];
        return InventoryStackFactory.CreateInventoryStack(description, InventoryStackFactory.Conform(data, description), world);
    }

    [MemberNotNullWhen(false, nameof(Stack))]
    public bool IsEmpty() => Stack is null;

    public bool CheckTag(string tag) => IsTag && Tag == tag;

    public bool Check(IInventoryStack stack) => Check(stack.GetDescription());

    /// <summary>
    /// Says nothing of whether the cell is occupied or broken; callers test that themselves. An
    /// untagged cell takes any item unless it is locked or take-only.
    /// </summary>
    public bool Check(InventoryStackDescription description) => !_locked && !IsTakeOnly && (!IsTag || description.Tags.Contains(Tag));

    /// <summary>A quest item leaves a cell of the player only for another one.</summary>
    public virtual bool CheckRemove(IInventoryCell? other)
    {
        if (_locked)
            return false;

        // With a null target a quest item in a player's cell is refused, because null cannot match
        // the pattern below; an empty cell is never bound.
        bool isBound = Stack?.GetDescription() is { IsQuestItem: true } && Character is { IsPlayer: true };
        return !isBound || other is InventoryCell { Character.IsPlayer: true };
    }

    public bool CheckStackBroken() => Stack is DurabilityInventoryStack { IsBroken: true };

    public void SetLockedByActionProgressBehaviour(bool value) => _locked = value;

    public bool CheckLocked() => _locked;

    public virtual void Add(IInventoryStack stack)
    {
        // The cell keeps the clone, so listeners get that one, and later changes to the caller's
        // stack object are not changes to the cell's.
        var clone = stack.Clone();
        StackAttach(clone);
        StackAdded?.Invoke(this, clone);
        CallChanged();
    }

    public virtual void Remove(IInventoryStack? other = null)
    {
        // An empty cell raises no events. The stack is held in a local because detaching clears
        // the property before listeners are told.
        if (Stack is not { } stack)
            return;

        StackDetach();
        StackRemoved?.Invoke(this, stack);
        CallChanged();
    }

    public void CallChanged() => Changed?.Invoke(this);

    internal void CallLocatedStackChanged() => CallChanged();

    private void StackAttach(IInventoryStack stack)
    {
        Stack = stack;
        _data.Stack = stack.GetData();
        stack.SetLocatedCell(this);
    }

    private void StackDetach()
    {
        // Must come before the property is cleared, or the stack would go on pointing to this
        // cell.
        Stack?.SetLocatedCell(null);
        Stack = null;
        _data.Stack = null;
    }
}
