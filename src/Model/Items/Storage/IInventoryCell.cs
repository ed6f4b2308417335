using System.Diagnostics.CodeAnalysis;

namespace Murvel.Model.Items;

public delegate void InventoryCellHandler(IInventoryCell cell);

public delegate void InventoryCellAddStackHandler(IInventoryCell cell, IInventoryStack stack);

public delegate void InventoryCellRemoveStackHandler(IInventoryCell cell, IInventoryStack stack);

/// <summary>One slot of an inventory. Its flags and its lock are not saved.</summary>
public interface IInventoryCell
{
    /// <summary>A stack came or went, or its amount or durability changed.</summary>
    event InventoryCellHandler? Changed;

    event InventoryCellAddStackHandler? StackAdded;
    event InventoryCellRemoveStackHandler? StackRemoved;
    event InventoryCellHandler? BrokenChanged;

    string Id { get; }
    string Type { get; }
    IInventoryStack? Stack { get; }
    InventoryCellDescription Description { get; }
    bool IsTag { get; }
    string Tag { get; }

    /// <summary>Out of use, as in a torn backpack: nothing goes in, but what it holds can be taken.</summary>
    bool IsBroken { get; set; }

    bool IsTakeOnly { get; set; }
    bool IsPutOnly { get; set; }

    bool CheckTag(string tag);

    /// <summary>Whether the cell accepts such an item, regardless of whether it is empty or broken.</summary>
    bool Check(IInventoryStack stack);

    /// <inheritdoc cref="Check(IInventoryStack)"/>
    bool Check(InventoryStackDescription description);

    /// <summary>Stores a clone of the stack. The cell must be empty.</summary>
    void Add(IInventoryStack stack);

    /// <param name="other">The cell that the stack would go to.</param>
    bool CheckRemove(IInventoryCell? other);

    bool CheckStackBroken();

    /// <param name="other">The stack that will take this one's place.</param>
    void Remove(IInventoryStack? other = null);

    /// <summary>While a timed use of its item runs, a cell takes and gives nothing.</summary>
    void SetLockedByActionProgressBehaviour(bool value);

    bool CheckLocked();

    [MemberNotNullWhen(false, nameof(Stack))]
    bool IsEmpty();
}
