using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Model.Home;

/// <summary>What has to be given for one result: an item, a tier of a building, a repair or a trader's lot.</summary>
public sealed partial class RecipeDescription : Description
{
    /// <summary>As many as the windows can show.</summary>
    private const int MaxIngredients = 8;

    private readonly OrderedDictionary<string, int> _ingredients;

    public RecipeDescription(string id, RawNode node, References references)
        : base(id)
    {
        References = references;
        Version = new Version(node.GetString("version"));
        RecipeType = node.GetEnumStrict<RecipeType>("type");
        var result = node.TryGetNode("result");
        ResultId = result.ContainsKey("inventory_stack_id") ? result.GetId<InventoryStackDescription>("inventory_stack_id") : id;
        ResultAmount = result.GetInt("result_amount", 1);
        ResultItemLevel = result.GetInt("item_level");
        RequiredBlueprintParts = node.GetInt("required_blueprint_parts");
        RequiredMinBpLevel = node.GetInt("required_min_bp_level", 1);
        NonRefundable = node.GetBool("non_refundable");
        ShowInTechnology = node.GetBool("show_in_technology", true);
        ShowInBattlepass = node.GetBool("show_in_battlepass", true);
        CanAutoRepeat = node.GetBool("can_auto_repeat");
        PrevRecipeId = node.GetId<RecipeDescription>("prev_recipe_id");
        _ingredients = node.GetAmounts<InventoryStackDescription>("ingredients");
        ShouldBeStashed = _ingredients.Keys.Any(stackId => references.InventoryStacks[stackId] is not LimitedInventoryStackDescription);
        if (_ingredients.Count > MaxIngredients && RecipeType != RecipeType.Collection)
            GameLog.Error("References: Recipe ingredients more than 8 for " + id);
    }

    public References References { get; }

    public Version Version { get; }

    public RecipeType RecipeType { get; }

    public string ResultId { get; }

    public int ResultAmount { get; }

    public int ResultItemLevel { get; }

    public int RequiredBlueprintParts { get; }

    public int RequiredMinBpLevel { get; }

    public bool NonRefundable { get; }

    /// <summary>Amounts by item id, in the order of the design.</summary>
    public IReadOnlyDictionary<string, int> Ingredients => _ingredients;

    /// <summary>Some ingredient has a state of its own, so a workbench keeps the very items until the craft is done.</summary>
    public bool ShouldBeStashed { get; }

    public bool ShowInTechnology { get; }

    public bool ShowInBattlepass { get; }

    public bool CanAutoRepeat { get; }

    public string PrevRecipeId { get; }

    public RecipeDescription? PrevRecipe { get; private set; }

    public RecipeDescription? NextRecipe { get; private set; }

    /// <summary>Its place in the table.</summary>
    public int Order { get; private set; }

    public TechnologyDescription? Technology { get; private set; }

    /// <summary>The last building in the table that crafts it.</summary>
    public BuildingDescription? ProducedAtWorkbenchBuilding { get; private set; }

    /// <summary>The building of the lowest tier that crafts it.</summary>
    public BuildingDescription? ProducedAtWorkbenchBuildingLowerTier { get; private set; }

    public int ProducedAtWorkbenchTier => ProducedAtWorkbenchBuildingLowerTier?.Tier ?? -1;

    /// <summary>What an ingredient costs at a price factor: rounded up, at least 1. The factor 0 stands for the full price.</summary>
    public static int CalculateRecipeAmount(int amount, float discount)
    {
        if (discount == 0)
            return amount;

        int discounted = (int)MathF.Ceiling(amount * discount);
        return discounted < 1 ? 1 : Math.Min(discounted, amount);
    }

    public int CalculateAmount(int amount, float discount) => CalculateRecipeAmount(amount, discount);

    public int CalculateRecycleAmount(int amount, float discount) => Math.Max(Math.Min((int)MathF.Floor(amount * discount), amount), 0);

    /// <summary>What recycling the result yields: never nothing.</summary>
    public OrderedDictionary<string, int> CalculateRecycleIngredients(float discount)
    {
        var craftSystem = References.CraftSystem;
        var recyclable = Ingredients.Where(ingredient => !craftSystem.RecycleIgnoredIngredients.Contains(ingredient.Key)).ToList();
        var yields = new OrderedDictionary<string, int>();
        foreach ((string stackId, int amount) in recyclable)
        {
            if (CalculateRecycleAmount(amount, discount) is var recovered and > 0)
                yields.Add(stackId, recovered);
        }

        if (yields.Count == 0)
            yields.Add(recyclable.Count > 0 ? recyclable[0].Key : craftSystem.RecycleFallbackIngredient, 1);
        return yields;
    }

    public bool CheckType(params ReadOnlySpan<RecipeType> types) => types.Contains(RecipeType);

    public void CacheTechnology(TechnologyDescription technology) => Technology = technology;

    internal void CacheProducedAt(BuildingDescription building)
    {
        ProducedAtWorkbenchBuilding = building;
        if (ProducedAtWorkbenchBuildingLowerTier is null || building.Tier < ProducedAtWorkbenchTier)
            ProducedAtWorkbenchBuildingLowerTier = building;
    }

    internal void CacheDependencies(int order)
    {
        Order = order;
        if (References.Recipes.TryGetValue(PrevRecipeId, out var previous))
            (PrevRecipe, previous.NextRecipe) = (previous, this);
    }
}
