using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Interface;

/// <summary>
/// The general tooltip: a caption, a rarity, a main stat and rows. Each way to build one sets some inputs; then all appenders run,
/// and each adds what it can tell from them. Items are compared with what the player wears in their place.
/// </summary>
public sealed partial class TooltipModel(World world) : ITooltipModel
{
    public const string DefaultType = "default";
    public const string EquipType = "equip";
    public const string DescriptionRow = "description";

    private string? _stackId;
    private WeaponDescription? _weaponDescription;
    private WeaponDescription? _equipWeaponDescription;
    private IInventoryStack? _equipStack;
    private ShopV2InboxItem? _inboxItem;
    private SingleRewardInfo? _singleRewardInfo;
    private IReadOnlyDictionary<string, float>? _stats;
    private FoodSlotModel? _foodSlot;
    private RecipeDescription? _recipe;
    private RegularWorkbench? _regularWorkbench;
    private bool _forceAppendWorkbenchLevel;
    private bool _lockedByWarehouse;
    private bool _skipStatsForRecipeIngredient;
    private bool _showStatsRange;
    private bool _compareWithEquip = true;

    public string Type { get; private set; } = DefaultType;

    public TooltipPropertyList Items { get; } = new(world);

    /// <summary>Translated.</summary>
    public string Caption { get; set; } = "";

    public Rarity Rarity { get; set; }

    /// <summary>A ready text; empty without a tier.</summary>
    public string Tier { get; set; } = "";

    public string? ElementSprite { get; private set; }

    public string TooltipStatLabelTerm { get; private set; } = "";

    public string TooltipStatValueFormatTerm { get; private set; } = "";

    /// <summary>The main stat, which stands in the header.</summary>
    public float? TooltipStatValue { get; private set; }

    public TooltipPropertyRelation TooltipStatRelation { get; private set; }

    public bool IsFromShop { get; set; }

    public int ItemLevel { get; private init; }

    public IInventoryStack? Stack { get; private init; }

    public InventoryStackDescription? StackDescription { get; private set; }

    public IReadOnlyDictionary<string, float>? Flucts { get; private init; }

    private References References => world.References;

    private Descriptions<TooltipPropertyDescription> Kinds => References.TooltipProperties;

    private int BpLevel => world.Player.BattlepassLevel;

    public TooltipModel SetFromShop()
    {
        IsFromShop = true;
        return this;
    }

    /// <summary>Lets each row tell how much it differs from its like in another tooltip.</summary>
    public void CalculateDiff(TooltipModel other)
    {
        foreach (var row in Items.Values)
        {
            if (other.Items.Values.Find(candidate => candidate.LooksEqual(row)) is { } partner)
                row.CalculateDiff(partner);
        }
    }

    /// <summary>The main stat with its unit; empty without one.</summary>
    public string FormatStatValue()
    {
        if (TooltipStatValue is not { } value)
            return "";
        var number = ((int)value).ToStringLookup();
        return TooltipStatValueFormatTerm.Length > 0 ? Translate(TooltipStatValueFormatTerm).SafeFormat(number) : number;
    }

    // Later appenders overwrite the caption and the main stat, and the descriptions look at the rows before them.
    private TooltipModel Build()
    {
        Init();
        AppendSourceWorkbench();
        AppendSourceLocation();
        AppendWeaponProperties();
        AppendStackProperties();
        AppendResourceProperties();
        AppendStructureProperties();
        AppendDurabilityProperties();
        AppendEquipBehaviourProperties();
        AppendWorkbenchAugmentationProperties();
        AppendStackAugmentationProperties();
        AppendAmounts();
        AppendDescription();
        AppendProductionSource();
        AppendFoodPermanentBonusProperties();
        AppendFoodTemporaryBonusProperties();
        AppendFoodStatisticProperties();
        AppendRecipeProperties();
        AppendCatchBallProperties();
        AppendWarehouseProperties();
        return Sorted();
    }

    private TooltipModel Sorted()
    {
        Items.SortBySortOrder();
        return this;
    }

    private void Init()
    {
        if (string.IsNullOrEmpty(_stackId))
            return;

        _weaponDescription = References.Weapons.GetValueOrDefault(_stackId);
        StackDescription = References.InventoryStacks.GetValueOrDefault(_stackId);
        if (StackDescription is not { } item)
        {
            if (References.PetsPresets.ContainsKey(_stackId))
                throw new InvalidOperationException("no pets allowed");
            return;
        }

        if (item.Tags.Contains("equipment_storage"))
            Type = EquipType;
        ElementSprite = (item.ElementResistanceStatElement ?? item.ElementEffectivenessStatElement)?.Icon;
        _equipStack = _compareWithEquip ? GetEquipStack(item) : null;
        _equipWeaponDescription = _equipStack is null ? null : References.Weapons.GetValueOrDefault(_equipStack.Id);
    }

    private IInventoryStack? GetEquipStack(InventoryStackDescription item) =>
        world.Player.Character.Equip.Cells.FirstOrDefault(cell => cell.Tag != "quick" && !cell.IsEmpty() && item.Tags.Contains(cell.Tag))
            ?.Stack;

    /// <summary>For values that have nothing to be compared with.</summary>
    private TooltipPropertyRelation GetEquipmentRelation() =>
        Stack is not null && !Stack.IsEquipment() ? TooltipPropertyRelation.Higher : TooltipPropertyRelation.Same;

    private TooltipPropertyRelation RelationToEquipped(float value, Func<IInventoryStack, float> valueOf) =>
        _equipStack is null ? GetEquipmentRelation() : CompareRelation(valueOf(_equipStack), value);

    private string Translate(string term) => term.Length == 0 ? "" : world.Providers.Localization.GetTermTranslation(term);

    private string JoinTranslated(IEnumerable<string> terms) => string.Join(", ", terms.Select(Translate));

    /// <summary>Some names have a place for the building's level, which stays empty here.</summary>
    private string NameWithoutLevel(BuildingDescription building) => Translate(building.View.Name).SafeFormat("").Trim();
}
