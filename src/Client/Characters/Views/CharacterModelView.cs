/*
 * Indexes a character's equipment cells by tag and turns changes in them into two events, one for
 * equipment and one for durability. The constructor subscribes to each cell and to a durable stack
 * already in it; the stack handlers move the durability subscription as items come and go, and
 * Dispose undoes both kinds. Body parts don't follow these events by themselves:
 * UpdateBodypartList has to be called to rebuild the list.
 */
using Murvel.Model.Characters;
using Murvel.Model.Items;

namespace Murvel.Client.Characters;

/// <summary>What a character wears: its equipment cells by key, their changes, and the body parts that follow from them.</summary>
public sealed class CharacterModelView
{
    private const string QuickTag = "quick";

    /// <summary>
    /// One object is reused for each durability event, so a listener must copy the values it wants
    /// to keep past the call.
    /// </summary>
    private readonly DurabilityParamsShared _durabilityParamsCache = new();

    public CharacterModelView(CharacterModel model)
    {
        Model = model;
        foreach (var cell in model.Equip.Cells)
        {
            cell.StackAdded += EquipCellOnStackAdded;
            cell.StackRemoved += EquipCellOnStackRemoved;
            // A stack that is already in the cell doesn't pass through the StackAdded handler, so
            // it is subscribed here.
            if (cell.Stack is DurabilityInventoryStack worn)
                worn.DurabilityChanged += StackOnDurabilityChanged;

            // Cells can share the quick tag: the first becomes "quick1" and the next "quick2". A
            // third would replace "quick2" here, though it would still join EquipCellList.
            Equip[cell.Tag != QuickTag ? cell.Tag : Equip.ContainsKey("quick1") ? "quick2" : "quick1"] = cell;
            EquipCellList.Add(cell);
        }
    }

    public event Action<IInventoryCell>? OnEqipmentChanged;

    public event Action<DurabilityParamsShared>? OnEqipmentDurabilityChanged;

    public CharacterModel Model { get; }

    /// <summary>By tag; the quick cells are "quick1" and "quick2".</summary>
    public Dictionary<string, IInventoryCell> Equip { get; } = [];

    public List<IInventoryCell> EquipCellList { get; } = [];

    public List<CustomizationPartDescription> Bodyparts { get; } = [];

    public void UpdateBodypartList() => CalculateBodypartList(Model.Customization, Bodyparts);

    /// <summary>One part for each position: worn items go before chosen parts, and those before the defaults.</summary>
    public void CalculateBodypartList(CustomizationModel customizationModel, List<CustomizationPartDescription> resBodyparts)
    {
        var gender = customizationModel.Gender;
        var worn = EquipCellList.Select(cell => cell.Stack?.GetDescription().Bodyparts.Find(part => part.CheckBodypart(gender)));
        resBodyparts.Clear();
        // DistinctBy keeps the first part it meets for a position, so the order of the Concat
        // calls sets the priority. Parts that fail the gender check are dropped before that and
        // can't hide a later one.
        resBodyparts.AddRange(worn.OfType<CustomizationPartDescription>()
            .Concat(customizationModel.Bodyparts)
            .Concat(Model.AvatarView.Customization?.DefaultBodyparts ?? [])
            .Where(part => part.CheckBodypart(gender))
            .DistinctBy(part => part.Position));
    }

    public void Dispose()
    {
        foreach (var cell in EquipCellList)
        {
            cell.StackAdded -= EquipCellOnStackAdded;
            cell.StackRemoved -= EquipCellOnStackRemoved;
            if (cell.Stack is DurabilityInventoryStack worn)
                worn.DurabilityChanged -= StackOnDurabilityChanged;
        }

        EquipCellList.Clear();
        Equip.Clear();
    }

    private void EquipCellOnStackAdded(IInventoryCell cell, IInventoryStack stack)
    {
        if (stack is DurabilityInventoryStack worn)
            worn.DurabilityChanged += StackOnDurabilityChanged;

        OnEqipmentChanged?.Invoke(cell);
    }

    private void EquipCellOnStackRemoved(IInventoryCell cell, IInventoryStack stack)
    {
        if (stack is DurabilityInventoryStack worn)
            worn.DurabilityChanged -= StackOnDurabilityChanged;

        OnEqipmentChanged?.Invoke(cell);
    }

    private void StackOnDurabilityChanged(DurabilityInventoryStack stack, int oldDurability, int newDurability)
    {
        var change = _durabilityParamsCache;
        (change.Stack, change.OldAmount, change.NewAmount) = (stack, oldDurability, newDurability);
        OnEqipmentDurabilityChanged?.Invoke(change);
    }
}
