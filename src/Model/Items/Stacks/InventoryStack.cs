/*
 * Keeps a stack's live objects in step with the record that is saved. The constructor takes over
 * the given record or makes a new one, wraps the augmentation records in stacks and fits the stats
 * to the item type. Adding or removing an augmentation changes both the list and the record, then
 * reports its stats through OnStatChanged. Changes of the amount go out through CallAmountChanged,
 * which ends in CallChanged and so also reaches the cell that holds the stack.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Items;

/// <summary>What the three kinds of stack share: the record, the events and the augmentations.</summary>
public abstract partial class InventoryStack<T> : IInventoryStack
    where T : InventoryStackDescription
{
    private readonly InventoryStackData _data;
    private readonly List<IInventoryStack> _augmentations = [];
    private InventoryCell? _locatedCell;

    protected InventoryStack(T description, InventoryStackData? data, World world)
    {
        Description = description;
        World = world;
        _data = data ?? DataFactory.CreateInventoryStackData(description.Type);
        _data.Id = description.Id;
        // Neither step calls OnStatChanged, so no override runs before the subclass's own
        // constructor has.
        LoadAugmentations();
        ValidateSavedStats();
    }

    public event InventoryStackChangedHandler? Changed;
    public event InventoryStackAmountChangedHandler? AmountChanged;

    public T Description { get; }
    public string Id => Description.Id;
    public string Type => Description.Type;

    public bool IsLoot
    {
        get => _data.IsLoot;
        set => _data.IsLoot = value;
    }

    protected World World { get; }
    protected References References => World.References;

    public void SetLocatedCell(InventoryCell? cell)
    {
        // A stack that moves has to be given null first; setting a cell while another is still set
        // is reported as an error.
        if (cell is not null && _locatedCell is not null)
            DevelopmentBuild.Error($"Inventories: stack located in more then one cell: {Id} {cell.Id}");
        _locatedCell = cell;
    }

    public InventoryStackDescription GetDescription() => Description;
    public InventoryStackData GetData() => _data;
    public int MaxAmount() => Description.MaxAmount;
    public bool IsEquipment() => Description.IsEquipment();

    // As they are for one item; the counted stack overrides them.
    public virtual int GetAmount() => 1;
    /// <summary>
    /// Nothing is taken up, so the whole difference comes back: 3 returns 3.
    /// </summary>
    public virtual int ChangeAmount(int diff) => diff;
    public virtual bool IsEmpty() => false;
    public virtual bool CheckMerge(IInventoryStack stack) => false;

    public abstract void Merge(IInventoryStack stack);
    public abstract IInventoryStack Clone();

    /// <summary>
    /// Augmentations are compared in pairs, so two different ones in swapped order don't look
    /// equal. Their count is checked first because Zip stops at the shorter list.
    /// </summary>
    public virtual bool LooksEqual(IInventoryStack? other) =>
        other is InventoryStack<T> stack
        && stack.Id == Id
        && Covers(_data.Stats, stack._data.Stats)
        && Covers(_data.Flucts, stack._data.Flucts)
        && _augmentations.Count == stack._augmentations.Count
        && _augmentations.Zip(stack._augmentations).All(pair => pair.First.LooksEqual(pair.Second));

    /// <summary>
    /// This is the live list, so a loop over it must not add or remove augmentations on the way.
    /// </summary>
    public IReadOnlyList<IInventoryStack> GetAugmentations() => _augmentations;

    public void AddAugmentation(IInventoryStack stack)
    {
        _augmentations.Add(stack);
        _data.Augmentations.Add(stack.GetData());
        // The notice comes after both lists have changed, so an override that calls GetStat gets
        // the new sum.
        stack.GetStats().ForEach(OnStatChanged);
    }

    public void RemoveAugmentation(IInventoryStack stack)
    {
        if (!_augmentations.Remove(stack))
            return;

        _data.Augmentations.Remove(stack.GetData());
        stack.GetStats().ForEach(OnStatChanged);
    }

    /// <summary>
    /// Meant for a fresh clone: entries that only the target has stay, and augmentations are
    /// appended. The amount is left to the subclass.
    /// </summary>
    protected void CopyData(InventoryStack<T> other)
    {
        IsLoot = other.IsLoot;
        foreach ((string statId, float value) in other._data.Stats)
            _data.Stats[statId] = value;
        foreach ((string statId, float fluct) in other._data.Flucts)
            _data.Flucts[statId] = fluct;
        // Augmentations are cloned too, or a change to one would show in both items.
        foreach (var augmentation in other._augmentations)
            AddAugmentation(augmentation.Clone());
    }

    protected void CallChanged()
    {
        Changed?.Invoke(this);
        _locatedCell?.CallLocatedStackChanged();
    }

    /// <summary>
    /// The new amount must be stored before this call, since listeners may ask the stack for it.
    /// </summary>
    protected void CallAmountChanged(int oldAmount, int newAmount)
    {
        AmountChanged?.Invoke(this, oldAmount, newAmount);
        CallChanged();
    }

    /// <summary>Augmentations that the game no longer has are dropped.</summary>
    private void LoadAugmentations()
    {
        var records = _data.Augmentations;
        // The index stays where it is after a removal, so that the record now in that place is
        // checked too.
        for (int i = 0; i < records.Count;)
        {
            if (References.InventoryStacks.ContainsKey(records[i].Id ?? ""))
                _augmentations.Add(InventoryCell.CreateInventoryStackFromData(records[i++], World));
            else
                records.FastRemoveReorder(i);
        }
    }

    /// <summary>
    /// An entry missing here counts as 0. The tolerance is the smallest positive float, so values
    /// must in practice be exactly equal.
    /// </summary>
    private static bool Covers(Dictionary<string, float> own, Dictionary<string, float> other) =>
        other.All(pair => Math.Abs(own.GetValueOrDefault(pair.Key) - pair.Value) <= float.Epsilon);
}
