/*
 * Reads the shared workbench settings from one node and answers questions about them: skip prices,
 * incubator skip packs, feeder buttons, field plants and field limits. The constructor resolves
 * ids through the references and requires the price and field lists to hold at least one element,
 * because later lookups fall back to an end of those lists. The private collections are filled
 * during construction and merely read afterwards, so the methods can be called in whatever order.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Model.Shop;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>The settings that all workbenches share.</summary>
public sealed class WorkbenchSystemDescription
{
    private const int SecondsPerHour = 3600;

    /// <summary>
    /// Keyed by workbench type. Insertion order is kept, so GetFillFeederPackRecipes lists the
    /// recipes in the order of the node.
    /// </summary>
    private readonly OrderedDictionary<string, (string RecipeId, string TransactionId)> _fillFeederInAppButton = [];
    /// <summary>
    /// Keyed by the id of the recipe's result; a later entry with the same id replaces the earlier
    /// one.
    /// </summary>
    private readonly Dictionary<string, FieldPlantPrefabDescription> _fieldPlantsPrefabsNodes = [];
    /// <summary>
    /// The index is the well tier, from 0, and the value is the number of fields it allows. The
    /// lookups expect amounts that don't fall: with 2, 4, 6, a need of 5 fields gives tier 2, and a
    /// need of 7 gives 3, which is past the end.
    /// </summary>
    private readonly List<int> _fieldsMaxAmountFromWellTier;
    private readonly int _incubatorSkipThresholdHours;
    private readonly string _incubatorSkipShortPackId;
    private readonly string _incubatorSkipLongPackId;
    private readonly int _fillFeederPackStackAmount;

    public WorkbenchSystemDescription(RawNode node, References references)
    {
        OutputInventory = references.Inventories[node.GetString("output_inventory")];
        IngredientsStashInventory = references.Inventories[node.GetString("ingredients_stash_inventory")];
        InputInventory = references.Inventories[node.GetString("input_inventory")];
        InputStashInventory = references.Inventories[node.GetString("input_stash_inventory")];
        AugmentationsInventory = references.Inventories[node.GetString("augmentations_inventory")];
        // GetWorkbenchSkipPrice depends on this ascending order, as it takes the first discount
        // that is large enough and otherwise the last. With 0.1, 0.3 and 0.5, asking for 0.2 picks
        // 0.3, and asking for 0.9 picks 0.5.
        WorkbenchSkipPrices = [.. node.GetNodeList("workbench_time_prices")
            .Select(price => new SkipPriceWithDiscountDescription(price, references)).OrderBy(price => price.Discount)];
        node.Require(WorkbenchSkipPrices.Count > 0, "workbench_time_prices", "needs at least one price");

        _incubatorSkipThresholdHours = node.GetInt("incubator_skip_threshold_hours");
        _incubatorSkipShortPackId = node.GetString("incubator_skip_short_pack_id");
        _incubatorSkipLongPackId = node.GetString("incubator_skip_long_pack_id");

        _fieldsMaxAmountFromWellTier = node.GetIntList("fields_max_amount_from_well_tier");
        node.Require(_fieldsMaxAmountFromWellTier.Count > 0, "fields_max_amount_from_well_tier", "needs at least one amount");
        foreach (var plant in node.GetNodeList("field_plants_prefabs").Select(plant => new FieldPlantPrefabDescription(plant)))
            _fieldPlantsPrefabsNodes[plant.RecipeResultId] = plant;
        ShedFoodItemStat = references.Stats[node.GetString("shed_food_item_stat")];

        foreach (var button in node.GetNodeList("fill_feeder_in_app_button"))
        {
            _fillFeederInAppButton[button.GetString("workbench_type")] =
                (button.GetId<RecipeDescription>("recipe_id"), button.GetTransaction("transaction_id"));
        }

        _fillFeederPackStackAmount = node.GetInt("fill_feeder_pack_stack_amount");
        DefaultWorkbenchTypeIcon = node.GetAddress("default_workbench_type_icon");
        FluctRandom = references.Randoms[node.GetString("fluct_random_id")];
        FluctRandomGaussSigmas = node.GetDouble("fluct_random_gauss_sigmas");
        WorkerPetPresetPackId = node.GetId<ShopV2PackDescription>("worker_pet_preset_pack_id");
        // The pattern also drops histories whose last version is null.
        RemoteWorkbenchLocations =
            [.. references.LocationsHistories.Values.Where(each => each.LastVersionLocation is { HasRemoteWorkbenches: true })];
    }

    public InventoryDescription OutputInventory { get; }

    public InventoryDescription InputInventory { get; }

    public InventoryDescription InputStashInventory { get; }

    public InventoryDescription IngredientsStashInventory { get; }

    public InventoryDescription AugmentationsInventory { get; }

    /// <summary>The stat of an item that says how much it feeds livestock.</summary>
    public StatDescription ShedFoodItemStat { get; }

    /// <summary>Smallest discount first.</summary>
    public IReadOnlyList<SkipPriceWithDiscountDescription> WorkbenchSkipPrices { get; }

    public string DefaultWorkbenchTypeIcon { get; }

    /// <summary>The saved stream from which crafted items draw their fluctuations.</summary>
    public RandomDescription FluctRandom { get; }

    public double FluctRandomGaussSigmas { get; }

    public string WorkerPetPresetPackId { get; }

    public IReadOnlyList<LocationHistoryDescription> RemoteWorkbenchLocations { get; }

    /// <summary>
    /// For a type without a button both outputs are empty strings rather than null, so the result
    /// tells whether they can be used.
    /// </summary>
    public bool GetWorkbenchTypeHasFillFeederButton(string workbenchType, out string recipeId, out string transactionId)
    {
        bool found = _fillFeederInAppButton.TryGetValue(workbenchType, out var button);
        (recipeId, transactionId) = found ? button : (string.Empty, string.Empty);
        return found;
    }

    public int GetFillFeederPackStackAmount() => _fillFeederPackStackAmount;

    public IEnumerable<string> GetFillFeederPackRecipes() => _fillFeederInAppButton.Values.Select(button => button.RecipeId);

    /// <summary>
    /// Null when no prefab entry exists for this recipe result; otherwise the entry chooses by
    /// status.
    /// </summary>
    public string? GetFieldPlantPrefab(string recipeResultId, FieldWorkbenchStatus status) =>
        _fieldPlantsPrefabsNodes.GetValueOrDefault(recipeResultId)?.GetPrefab(status);

    /// <summary>
    /// The threshold itself still counts as short: at 8 hours, 28800 seconds gives false and 28801
    /// gives true.
    /// </summary>
    public bool IsIncubatorSkipLong(double seconds) => seconds > _incubatorSkipThresholdHours * SecondsPerHour;

    public string GetIncubatorSkipPackId(double seconds) =>
        IsIncubatorSkipLong(seconds) ? _incubatorSkipLongPackId : _incubatorSkipShortPackId;

    /// <summary>The first price whose discount reaches the given one, else the cheapest.</summary>
    public DonutTimeCoinDefinitionDescription GetWorkbenchSkipPrice(float discount) =>
        (WorkbenchSkipPrices.FirstOrDefault(price => price.Discount >= discount) ?? WorkbenchSkipPrices[^1]).Price;

    /// <summary>
    /// Tiers outside the list take its nearest end: with amounts 2, 4, 6, tier -1 gives 2 and tier
    /// 9 gives 6.
    /// </summary>
    public int GetFieldsMaxAmount(int wellTier) =>
        _fieldsMaxAmountFromWellTier[Math.Clamp(wellTier, 0, _fieldsMaxAmountFromWellTier.Count - 1)];

    /// <summary>
    /// The last tier's amount, which is the maximum as long as amounts don't fall with the tier.
    /// </summary>
    public int GetFieldsMaxPossibleAmount() => _fieldsMaxAmountFromWellTier[^1];

    /// <summary>One past the last tier when no well allows as many.</summary>
    public int GetWellTierRequiredForFieldsAmount(int requiredAmount) =>
        _fieldsMaxAmountFromWellTier.TakeWhile(amount => amount < requiredAmount).Count();
}
