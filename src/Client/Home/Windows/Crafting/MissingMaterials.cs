using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Items;

namespace Murvel.Client.Home;

/// <summary>Says what a price still lacks, and where to get it.</summary>
public static class MissingMaterials
{
    /// <param name="withSource">A second line tells where the first of it comes from.</param>
    public static string Describe(RecipeDescription? price, StorageInventories storage, World world, bool withSource = true)
    {
        var missing = Find(price, storage);
        if (missing.Count == 0)
            return "builder_notify_price".ToLocalized();

        var isDelivered = missing.TrueForAll(cost => world.Player.ShopInbox.GetStackAmount(cost.Id) >= cost.Amount);
        if (!isDelivered && FindMade(missing, world) is { } made)
            return made;
        var text = (isDelivered ? "builder_notify_delivered" : "builder_notify_missing")
            .ToLocalized(List(missing, world, int.MaxValue));
        return withSource && !isDelivered && FindSource(world.References.InventoryStacks[missing[0].Id], world) is { } source
            ? $"{text}\n{source}"
            : text;
    }

    /// <summary>What a price still lacks; null if nothing.</summary>
    /// <param name="length">Letters for which there is room.</param>
    public static string? List(RecipeDescription? price, StorageInventories storage, World world, int length) =>
        Find(price, storage) is { Count: > 0 } missing ? FindMade(missing, world) ?? List(missing, world, length) : null;

    /// <summary>How many pieces a price still lacks.</summary>
    public static int Count(RecipeDescription? price, StorageInventories storage)
    {
        var sum = 0;
        if (price is not null)
        {
            foreach (var (id, amount) in price.Ingredients)
                sum += Math.Max(0, amount - storage.StackAmount(id));
        }

        return sum;
    }

    private static List<(string Id, int Amount)> Find(RecipeDescription? price, StorageInventories storage) =>
    [
        .. from cost in price?.Ingredients.AsEnumerable() ?? []
           let lack = cost.Value - storage.StackAmount(cost.Key)
           where lack > 0
           select (cost.Key, lack),
    ];

    /// <summary>"12 × Softwood".</summary>
    public static string Name(string itemId, int amount, World world) =>
        $"{amount} × {world.References.InventoryStacks[itemId].GetName(world.Player.BattlepassLevel).ToLocalized()}";

    /// <summary>What lies finished at a workbench only has to be taken from there, if it's enough.</summary>
    private static string? FindMade(List<(string Id, int Amount)> missing, World world)
    {
        foreach (var bench in world.GlobalMap.GetHomeLocation()?.Buildings.Get<WorkbenchBuildingModel>() ?? [])
        {
            foreach (var (id, amount) in missing)
            {
                if (bench.Workbench is not PetFeederWorkbench && bench.Workbench.OutputInventories?.StackAmount(id) >= amount)
                    return "builder_notify_made".ToLocalized(bench.Description.GetName(), Name(id, amount, world));
            }
        }

        return null;
    }

    private static string List(List<(string Id, int Amount)> missing, World world, int length)
    {
        var names = missing.ConvertAll(cost => Name(cost.Id, cost.Amount, world));
        var shown = names.Count;
        while (shown > 1 && names.Take(shown).Sum(static name => name.Length + 2) > length)
            shown--;
        return string.Join(", ", names.Take(shown)) + (shown < names.Count ? ", …" : "");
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
