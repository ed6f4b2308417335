/*
 * Builds the repair offer from two tooltips of the same stack. The first gives the offer its
 * caption, rarity, tier and rows, and for a backpack its size row is changed. The second stays as
 * built and goes along as the common model.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Interface;

/// <summary>The tooltip of a worn item that the shop offers to repair.</summary>
public static class RepairOfferTooltipModelBuilder
{
    public static TooltipRepairOfferModel Build(IInventoryStack stack, ShopV2PackModel packModel, World world)
    {
        var model = TooltipModel.BuildFromStack(stack, world);
        if (stack.GetDescription().IsBackpack)
            ShowUsableCells(model.Items.Values, stack, world);
        // The stack's tooltip is built anew here, because ShowUsableCells has changed the rows of
        // the first one.
        return new TooltipRepairOfferModel(
            model.Caption, model.Rarity, model.Tier, model.Items, packModel, TooltipModel.BuildFromStack(stack, world));
    }

    /// <summary>
    /// Edits the given list in place. With 20 cells, 5 of them broken, the counter is formatted
    /// with 15 and 20.
    /// </summary>
    private static void ShowUsableCells(List<ITooltipProperty> rows, IInventoryStack backpack, World world)
    {
        int cells = TooltipModel.GetBackpackCellsCount(backpack.GetDescription(), world.References);
        int usable = cells - InventoriesHelper.GetBackpackBrokenCellsCount(backpack, cells);
        string counter = world.Providers.Localization.GetTranslation("ui_slash_counter").SafeFormat(usable, cells);
        var row = new TooltipProperty(world.References.TooltipProperties["backpack_offer_size"], counter)
        {
            Relation = TooltipPropertyRelation.Lower,
        };
        row.SetWorld(world);

        // The new row takes the place of the usual size row, so that the order stays; without such
        // a row it goes to the end.
        int index = rows.FindIndex(other => other is TooltipProperty { Description.Id: "backpack_size" });
        if (index < 0)
            rows.Add(row);
        else
            rows[index] = row;
    }
}
