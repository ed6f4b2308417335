/*
 * Builds a tooltip model for the shown recipe or trader's lot and deals its properties, by their
 * StatType, to the groups of the panel. UpdateDescription is the entry; it reads _shown and
 * _wbBuilding, so both must be set before it runs. Describe makes the recipe's model and adjusts
 * its rows before they are dealt. The setup callbacks then fill the single rows, and the craft
 * time row may also get a VIP comparison.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using RowType = Murvel.Model.Interface.TooltipStatPropertyType;

namespace Murvel.Client.Home;

/// <content>The properties of the result: those of its tooltip, dealt to the panel's groups.</content>
public sealed partial class RecipeController
{
    /// <summary>
    /// Picks out the row that gets the VIP tag, and is also the id of the rows inside that tag's
    /// tooltip.
    /// </summary>
    private const string CraftTime = "craft_time";

    [Authored] private PropertyListController _commonDescriptionRoot;
    [Authored] private SceneObject _commonAdditionalSeparatorRoot;
    [Authored] private PropertyListController _additionalDescriptionRoot;
    [Authored] private PropertyListController _specialDescriptionRoot;
    [Authored] private PropertyListController _verySpecialDescriptionRoot;
    [Authored] private PropertyListController _statisticController;
    [Authored] private PropertyListController _permanentBonusesRoot;
    [Authored] private PropertyListController _temporaryBonusesRoot;

    private void UpdateDescription()
    {
        // Cleared before the early return, since Describe writes a stock here for pets and it
        // would otherwise stay for the next subject.
        _quantityText.Value = "";
        var model = _shown switch
        {
            { Recipe: { } recipe } => Describe(recipe),
            { TraderLot: { } lot } => TooltipModel.BuildFromTraderLot(lot, World),
            _ => null,
        };
        // Without a model the groups keep the rows they had.
        if (model is null)
            return;

        RowType[] origins = _shown.IsWorkbenchMode ? [RowType.ItemLevel] : [RowType.SourceWorkbench, RowType.ItemLevel];
        Deal(_commonDescriptionRoot, SetupValue, RowType.Common, RowType.Amount, RowType.Weapon);
        Deal(_additionalDescriptionRoot, SetupValue, RowType.Heal, RowType.Character);
        // Has to follow both Deal calls, because they decide whether the two groups are active.
        _commonAdditionalSeparatorRoot.SetActive(_commonDescriptionRoot.Owner.ActiveSelf && _additionalDescriptionRoot.Owner.ActiveSelf);
        Deal(_specialDescriptionRoot, SetupSentence, RowType.Special, RowType.Description);
        Deal(_verySpecialDescriptionRoot, SetupSentence, origins);
        Deal(_statisticController, static (view, row) => view.SetupSimple(row, isDiffMode: false, colorized: false), RowType.FoodStatistic);
        Deal(_permanentBonusesRoot, SetupValue, RowType.PermanentBonus);
        Deal(_temporaryBonusesRoot, SetupValue, RowType.TemporaryBonus);

        // A property whose type is named in none of the calls above isn't shown, and neither is a
        // model item that is no TooltipProperty.
        void Deal(PropertyListController group, Action<DescriptionItemController, TooltipProperty> setup, params RowType[] types) =>
            group.Show(_manager, model.Items.Values.OfType<TooltipProperty>().Where(row => types.Contains(row.StatType)), setup);
    }

    private static void SetupSentence(DescriptionItemController view, TooltipProperty row) => view.SetupSpecial(row);

    private void SetupValue(DescriptionItemController view, TooltipProperty row)
    {
        // Comes before the VIP tag, because the setup switches that tag off.
        view.SetupSimple(row, _shown.IsDiffMode, colorized: true);
        if (row.Description.Id == CraftTime)
            view.SetVipTooltip(_manager, BuildIdleCraftTimeVipTooltip());
    }

    private TooltipModel Describe(RecipeDescription recipe)
    {
        var (references, workbench) = (World.References, _wbBuilding?.Workbench as RegularWorkbench);
        var level = World.Player.Recipes.GetRecipeLevel(recipe.Id);
        // In diff mode at level 3 this is the model of level 4, and the diff below compares it
        // with level 3. At level 0 it shows level 1 without a diff, as there is nothing to compare
        // with.
        var model = TooltipModel.BuildFromRecipe(
            recipe, _shown.IsDiffMode ? level + 1 : level, workbench, World, forceAppendWorkbenchLevel: true, showStatsRange: true);
        // A missing or zero time adds no row.
        if (recipe.RecipeType == RecipeType.Building
            && references.Buildings.GetValueOrDefault(recipe.Id)?.GetConstructionTime(0) is > 0 and var time)
            model.Items.Add("construction_time", time);
        if (_shown.IsDiffMode && level > 0)
            model.CalculateDiff(TooltipModel.BuildFromRecipe(recipe, level, workbench, World));

        if (recipe.ProducedAtWorkbenchBuilding?.SubType == references.PetsCommon.PetsStats.BuildingSubType)
        {
            // A stock of 1 leaves the text empty; 3 shows 3.
            if (World.GlobalMap.HomeBuilder?.StorageInventories.StackAmount(recipe.ResultId) is > 1 and var stock)
                _quantityText.SetNumber(stock);
            model.Items.Values.RemoveAll(static row => row is TooltipProperty { Description.Id: "hunger" or "thirst" });
        }

        return model;
    }

    /// <summary>
    /// Null, which hides the tag, unless a recipe is shown for a regular workbench with idle
    /// behaviour.
    /// </summary>
    private VipTooltipModel? BuildIdleCraftTimeVipTooltip()
    {
        if (_wbBuilding?.Workbench is not RegularWorkbench { Description.IdleBehaviour: true } workbench || _shown.Recipe is not { } recipe)
            return null;
        var vip = World.Player.Vips.Global;
        double described = workbench.Description.GetCraftTime(recipe.Id), current = workbench.GetRecipeTime(recipe.Id);
        var reduction = vip.Description.StackCraft?.IdleWorkbenchCraftTimeReduction ?? 0;
        // The workbench knows only the time that applies now, so the other one is derived. With
        // 100 s described and a reduction of 0.2, an inactive VIP gives the current time against
        // 80 s; an active VIP gives 100 s against the current time. Without a StackCraft the
        // reduction is 0.
        var (plain, withVip) = vip.IsActive ? (described, current) : (current, (1 - reduction) * described);
        return new VipTooltipModel("idle_workbench_craft_time", TimeRows(plain), TimeRows(withVip), World)
        {
            OverrideTitle = World.References.InventoryStacks[recipe.ResultId].GetName(BpLevel).ToLocalized(),
        };
    }

    private TooltipPropertyList TimeRows(double seconds)
    {
        var rows = new TooltipPropertyList(World);
        rows.Add(CraftTime, TextHelper.ParsTime(seconds, isShort: false));
        return rows;
    }
}
