using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Items;

namespace Murvel.Client.Home;

/// <summary>Says what a price still lacks, and where to get it.</summary>
public static class MissingMaterials
{
    /// <summary>Letters that fit beside the longest name of a building.</summary>
    private const int LineLength = 40;

    /// <param name="isShort">Only as many materials as fit into the one line of the builder.</param>
    public static string Describe(RecipeDescription? price, StorageInventories storage, World world, bool isShort = false)
    {
        var items = world.References.InventoryStacks;
        var missing = (price?.Ingredients.AsEnumerable() ?? []).Where(cost => storage.StackAmount(cost.Key) < cost.Value).ToList();
        if (missing.Count == 0)
            return "builder_notify_price".ToLocalized();

        var names = missing.Select(
            cost => $"{cost.Value - storage.StackAmount(cost.Key)} × {items[cost.Key].GetName(world.Player.BattlepassLevel).ToLocalized()}").ToList();
        var shown = names.Count;
        while (isShort && shown > 1 && names.Take(shown).Sum(static name => name.Length + 2) > LineLength)
            shown--;
        var text = "builder_notify_missing".ToLocalized(string.Join(", ", names.Take(shown)) + (shown < names.Count ? ", …" : ""));
        return !isShort && FindSource(items[missing[0].Key], world) is { } source ? $"{text}\n{source}" : text;
    }

    /// <summary>A ready text; null for what has no place of its own.</summary>
    public static string? FindSource(InventoryStackDescription item, World world)
    {
        // What a deposit yields also lies about, and a new player has no deposit.
        if (item.ProducedAtWorkbenchBuilding is WorkbenchBuildingDescription deposit
            && world.References.Workbenches[deposit.Workbench].IdleBehaviour)
            return "ui_recipe_source_gathered".ToLocalized(deposit.GetName());
        return TooltipModel.BuildFromRecipeIngredientId(item.Id, world).Items.Values.OfType<TooltipProperty>()
            .FirstOrDefault(static row => row.Description.Id is "source_workbench" or "source_location" or "production_source")
            ?.FormatNameValue(bold: false, colorize: false);
    }
}
