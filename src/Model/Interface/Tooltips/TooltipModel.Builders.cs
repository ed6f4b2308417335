/*
 * Creates tooltips from stacks, ids, recipes, rewards, buildings and ready texts. For things known
 * by a stack id, a new model has its private fields set and then Build is called, so whatever
 * Build should see must be in the initializer. Buildings, modules and attacks go through BuildRows
 * instead, which lets a callback append rows and then sorts them. Ready texts take neither way:
 * their rows stay in the order given.
 */
using Murvel.Model.Characters;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Shop;

namespace Murvel.Model.Interface;

/// <summary>The ways to build a tooltip.</summary>
public sealed partial class TooltipModel
{
    /// <summary>
    /// The id and the stack are both kept: the id serves lookups in the references, while the stack
    /// supplies its own live values.
    /// </summary>
    public static TooltipModel BuildFromStack(IInventoryStack stack, World world) =>
        new TooltipModel(world) { _stackId = stack.Id, Stack = stack }.Build();

    /// <summary>Of an item, a resource or a building.</summary>
    public static TooltipModel BuildFromId(string id, World world) => new TooltipModel(world) { _stackId = id }.Build();

    /// <summary>
    /// The flag makes the capacity rows and both kinds of augmentation rows return early.
    /// </summary>
    public static TooltipModel BuildFromRecipeIngredientId(string id, World world) =>
        new TooltipModel(world) { _stackId = id, _skipStatsForRecipeIngredient = true }.Build();

    public static TooltipModel BuildFromWarehouseStack(string id, bool lockedByWarehouse, World world) =>
        new TooltipModel(world) { _stackId = id, _lockedByWarehouse = lockedByWarehouse }.Build();

    /// <summary>Of a stack that is known only by its values.</summary>
    public static TooltipModel BuildFromStackIdAndStats(
        string stackId, IReadOnlyDictionary<string, float>? stats, IReadOnlyDictionary<string, float>? flucts, World world) =>
        new TooltipModel(world) { _stackId = stackId, _stats = stats, Flucts = flucts }.Build();

    public static TooltipModel BuildFromStackPreset(InventoryStackPresetDescription preset, World world) =>
        BuildFromStackIdAndStats(preset.Stack.Id, preset.Stats, preset.Flucts, world);

    /// <summary>
    /// The flucts are taken from the inbox item so that GetStat can still compute a stat from its
    /// description when the item itself reports 0 for it.
    /// </summary>
    public static TooltipModel BuildFromShopInboxItem(ShopV2InboxItem item, World world) =>
        new TooltipModel(world) { _stackId = item.Id, _inboxItem = item, Flucts = item.GetFlucts() }.Build();

    /// <summary>
    /// The tooltip is about the recipe's result, so ResultId becomes the stack id and recipeLevel
    /// the item level. A null workbench is allowed: the craft time is then searched among the
    /// described workbenches.
    /// </summary>
    public static TooltipModel BuildFromRecipe(
        RecipeDescription recipe, int recipeLevel, RegularWorkbench? workbench, World world,
        bool forceAppendWorkbenchLevel = false, bool showStatsRange = false, bool compareWithEquip = true) =>
        new TooltipModel(world)
        {
            _stackId = recipe.ResultId,
            _recipe = recipe,
            ItemLevel = recipeLevel,
            _regularWorkbench = workbench,
            _forceAppendWorkbenchLevel = forceAppendWorkbenchLevel,
            _showStatsRange = showStatsRange,
            _compareWithEquip = compareWithEquip,
        }.Build();

    /// <summary>
    /// A lot that pays gold is shown as the gold resource, and its result stack is ignored.
    /// </summary>
    public static TooltipModel BuildFromTraderLot(ITraderLotModel lot, World world) => lot.RewardGold > 0
        ? BuildFromId(Player.GoldResourceId, world)
        : new TooltipModel(world) { _stackId = lot.ResultStackId, ItemLevel = lot.ResultItemLevel }.Build();

    public static ITooltipModel BuildFromSingleRewardInfo(SingleRewardInfo info, World world)
    {
        // The pet builder is asked first, so an id it recognises never reaches the other two ways.
        // Achievements come next because their name and description are terms to translate;
        // whatever remains is treated as a stack id.
        if (PetShopTooltipModelBuilder.Build(world, info.Id) is { } pet)
            return pet;
        return world.References.Achievements.ContainsKey(info.Id)
            ? BuildFromTermText(info.Name, info.Description, world)
            : new TooltipModel(world) { _stackId = info.Id, _singleRewardInfo = info }.Build();
    }

    /// <summary>
    /// An empty slot leaves the stack id null, which the lookups by id check for. The slot is kept
    /// because the remaining time and the faded bonus amounts are computed from it.
    /// </summary>
    public static TooltipModel BuildFromFoodSlot(FoodSlotModel slot, World world) =>
        new TooltipModel(world) { _stackId = slot.CurrentStack?.Id, _foodSlot = slot }.Build();

    public static TooltipModel BuildFromBuildingModule(BuildingModuleDescription module, World world) =>
        BuildRows(world, model => model.AppendBuildingModuleProperties(module));

    public static TooltipModel BuildFromClanBuilding(ClanBuildingDescription building, bool isUpgrade, bool isDefence, World world) =>
        BuildRows(world, model => model.AppendClanBuildingProperties(building, isUpgrade, isDefence));

    /// <param name="building">What is described.</param>
    /// <param name="world">The player's.</param>
    /// <param name="buildingForContext">The placed building whose next tier it is.</param>
    public static TooltipModel BuildFromBuildingDescription(
        BuildingDescription building, World world, BuildingModel? buildingForContext = null) =>
        BuildRows(world, model => model.AppendBuildingDescriptionInfo(building, buildingForContext, autocraftDisabled: false));

    public static TooltipModel BuildFromExtendedBuildingDescription(BuildingDescription building, string title, World world)
    {
        // The building rows set no caption, so the title is put in afterwards. With
        // autocraftDisabled a container gets one more row; other buildings look the same.
        var result = BuildRows(world, model => model.AppendBuildingDescriptionInfo(building, null, autocraftDisabled: true));
        result.Caption = title;
        return result;
    }

    public static TooltipModel BuildFromDefenceSlotDescription(BuildingDefenceSlotDescription slot, World world) =>
        BuildRows(world, model => model.AppendDescribedStats(slot.Stats));

    public static TooltipModel BuildFromAttackDescription(AttackDescription attack, CharacterModel character, World world) =>
        BuildRows(world, model => model.AppendAttackProperties(attack, character));

    /// <summary>Of ready texts.</summary>
    public static TooltipModel BuildFromText(string header, string? description, World world) =>
        BuildFromText(header, world, string.IsNullOrEmpty(description) ? [] : [description]);

    /// <summary>Of ready texts, with a line between each two.</summary>
    public static TooltipModel BuildFromText(string header, World world, params ReadOnlySpan<string> descriptions)
    {
        var model = new TooltipModel(world) { Caption = header };
        // The last text gets no separator: of three texts the first two have ForceSeparate set, of
        // one text none. Without texts the tooltip is a caption alone.
        for (int i = 0; i < descriptions.Length; i++)
            model.Items.Add(
                new TooltipProperty(model.Kinds[DescriptionRow], descriptions[i]) { ForceSeparate = i < descriptions.Length - 1 });
        return model;
    }

    public static TooltipModel BuildFromTermText(string headerTerm, string? descriptionTerm, World world)
    {
        var texts = world.Providers.Localization;
        // An empty or null term is not sent to the localization; it becomes a null description,
        // which yields no row.
        var description = string.IsNullOrEmpty(descriptionTerm) ? null : texts.GetTranslation(descriptionTerm);
        return BuildFromText(texts.GetTranslation(headerTerm), description, world);
    }

    /// <summary>
    /// The callback gets a model without stack id, stack or recipe, so the methods passed here must
    /// work from their own arguments and the world. Sorting has to follow the callback, as rows are
    /// added in code order.
    /// </summary>
    private static TooltipModel BuildRows(World world, Action<TooltipModel> append)
    {
        var model = new TooltipModel(world);
        append(model);
        return model.Sorted();
    }
}
