/*
 * Counts items from 0 to the item type's limit and keeps the number in the record. After
 * construction the amount changes only in ChangeAmount, which Merge and Clone use too, so clamping
 * and events stay in one place. Merge doesn't compare the items, so CheckMerge has to be asked
 * first.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Items;

/// <summary>A count of like items, up to the item type's limit.</summary>
public sealed class LimitedInventoryStack : InventoryStack<LimitedInventoryStackDescription>
{
    private readonly LimitedInventoryStackData _data;

    public LimitedInventoryStack(LimitedInventoryStackDescription description, LimitedInventoryStackData? data, World world)
        : base(description, data, world)
    {
        // Read back from the base, which has made a record if the parameter was null.
        _data = (LimitedInventoryStackData)GetData();
        _data.Amount = Math.Min(_data.Amount, description.MaxAmount);
        DataSharing.Register(_data, this, world);
    }

    public int Amount => _data.Amount;

    public override int GetAmount() => Amount;

    public override bool IsEmpty() => Amount == 0;

    public override int ChangeAmount(int diff)
    {
        int oldAmount = Amount;
        // The sum is taken as long, so a huge difference can't overflow before it is clamped.
        int newAmount = (int)Math.Clamp((long)oldAmount + diff, 0, MaxAmount());
        if (newAmount != oldAmount)
        {
            _data.Amount = newAmount;
            CallAmountChanged(oldAmount, newAmount);
        }

        // With a limit of 10, adding 5 to 8 stores 10 and returns 3; taking 12 from 8 stores 0 and
        // returns -4.
        return diff - (newAmount - oldAmount);
    }

    public override bool CheckMerge(IInventoryStack stack) => stack is LimitedInventoryStack && stack.Id == Id;

    public override void Merge(IInventoryStack stack)
    {
        int moved = Math.Min(MaxAmount() - Amount, stack.GetAmount());
        // The merged stack stays loot only if both were, and this is settled before the amount
        // events go out.
        IsLoot &= stack.IsLoot;
        ChangeAmount(moved);
        stack.ChangeAmount(-moved);
    }

    public override bool LooksEqual(IInventoryStack? other) => other?.GetAmount() == Amount && base.LooksEqual(other);

    public override IInventoryStack Clone()
    {
        var clone = new LimitedInventoryStack(Description, null, World);
        clone.CopyData(this);
        clone.ChangeAmount(Amount);
        return clone;
    }
}
