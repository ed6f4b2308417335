using Murvel.Model.Items;

namespace Murvel.Model.Home;

/// <summary>The bonuses of the items in a workbench's augmentation slots: each is the sum of one of their stats.</summary>
public sealed class WorkbenchAugmentations
{
    private const string ItemLevelStat = "item_level";

    private readonly IInventories _inventories;
    private readonly BuildingModel _building;

    public WorkbenchAugmentations(IInventories inventories, BuildingModel building)
    {
        _inventories = inventories;
        _building = building;
        inventories.InventoryChanged += _ => Update();
        Validate();
        Update();
    }

    /// <summary>The chance that a craft gives one of an ingredient back.</summary>
    public float CashbackChance { get; private set; }

    public float LevelIncrementChance { get; private set; }

    public float AmountIncrementChance { get; private set; }

    public float CraftTimeReduction { get; private set; }

    public int AdditionalProductionSlotsCount { get; private set; }

    private IEnumerable<IInventoryCell> Cells => _inventories.InventoryParts.SelectMany(part => part.Cells);

    /// <summary>Empties the slots that hold something else than an augmentation.</summary>
    public void Validate()
    {
        foreach (var cell in Cells.Where(cell => cell.Stack is { } stack && AugmentationOf(stack) is null))
            cell.Remove();
    }

    public void Update()
    {
        _building.SetMaxHealthBonus((int)GetStatTotal("building_health"));
        _building.SetSpikesDamage((int)GetStatTotal("spikes_damage"));
        _building.SetConstructionTimeReduction(GetStatTotal("construction_time_reduction"));
        _building.SetRepairTimeReduction(GetStatTotal("repair_time_reduction"));
        _building.SetSkipTimePriceReduction(GetStatTotal("skip_time_price_reduction"));
        CashbackChance = GetStatTotal("cashback_chance");
        LevelIncrementChance = GetStatTotal("level_increment_chance");
        AmountIncrementChance = GetStatTotal("amount_increment_chance");
        CraftTimeReduction = GetStatTotal("craft_time_reduction");
        AdditionalProductionSlotsCount = (int)GetStatTotal("additional_prodiuction_slot");
    }

    public float GetStatTotal(string stat) => _inventories.GetAllStacks().Sum(stack => stack.GetStat(stat));

    /// <summary>Hands the augmentations that are meant for products on to one that wears.</summary>
    public void ApplyToStack(IInventoryStack? stack)
    {
        if (stack is not DurabilityInventoryStack)
            return;

        foreach (var slotted in _inventories.GetAllStacks())
        {
            if (AugmentationOf(slotted) is { ApplyToStack: true, StackTags: var tags }
                && (tags.Count == 0 || tags.Any(stack.GetDescription().Tags.Contains)))
                stack.AddAugmentation(slotted);
        }
    }

    /// <summary>The slots whose items have the main stat of the given one, for the same products.</summary>
    public List<IInventoryCell> GetCellsWithSimilarStacks(IInventoryStack? stack)
    {
        if (stack?.GetDescription().Stats.Keys.FirstOrDefault(statId => statId != ItemLevelStat) is not { } mainStat)
            return [];

        var tags = AugmentationOf(stack)?.StackTags ?? [];
        return [.. Cells.Where(cell =>
            cell.Stack is { } slotted && slotted.HasStat(mainStat) && tags.SequenceEqual(AugmentationOf(slotted)?.StackTags ?? []))];
    }

    private static AugmentationDescription? AugmentationOf(IInventoryStack stack) => stack.GetDescription().AugmentationDescription;
}
