using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Places;

namespace Murvel.Model.Home;

/// <summary>Decides whether a recipe can be made, and makes it.</summary>
/// <param name="location">Has the stores that pay for it.</param>
/// <param name="bound">The workbench whose window is open, if any.</param>
public sealed class CraftRules(World world, LocationModel location, WorkbenchBuildingModel? bound, RecipeDescription recipe)
{
    /// <summary>It is put on as soon as it is made.</summary>
    private const string FirstBackpackId = "mur_backpack_1_common";

    public World World => world;

    public RecipeDescription Recipe => recipe;

    public bool IsAtWorkbench => bound is not null;

    public WorkbenchBuildingModel? Workbench => FindWorkbench(recipe, location, bound);

    /// <summary>By how many tiers the workbench is too simple for the recipe; negative if it could do more.</summary>
    public int MissingTiers => Workbench is { } building ? recipe.ProducedAtWorkbenchTier - building.Description.Tier : 0;

    /// <summary>One of what it makes, such as the egg for an incubator, waits in the inbox.</summary>
    public bool IsDelivered => world.Player.ShopInbox.Items.Exists(item => item.Id == recipe.ResultId);

    public StorageInventories Storage => location.Builder.StorageInventories;

    private RecipesModel Known => world.Player.Recipes;

    /// <summary>The one whose window is open, or else the location's best that makes the recipe.</summary>
    public static WorkbenchBuildingModel? FindWorkbench(RecipeDescription recipe, LocationModel location, WorkbenchBuildingModel? bound) =>
        bound ?? (recipe.ProducedAtWorkbenchBuilding is { } kind
            ? location.Buildings.GetWorkbenchBuildings(kind.SubType).MaxBy(static building => building.Description.Tier)
            : null);

    /// <summary>Null if it can be made.</summary>
    public CraftRefusal? FindRefusal() => recipe.RecipeType switch
    {
        RecipeType.Simple => CheckRoom() ?? CheckIngredients(),
        RecipeType.Workbench => Workbench is { } building ? CheckQueue(building) : CraftRefusal.NoWorkbench,
        RecipeType.Field => bound is null ? CraftRefusal.NotHere
            : CheckWorkbench(bound) ?? (bound.Workbench.CanAddToQueue(recipe.Id) ? CheckIngredients() : CraftRefusal.FieldSown),
        RecipeType.Shed => CraftRefusal.NotHere,
        RecipeType.Egg => CheckEgg(),
        _ => throw new ArgumentOutOfRangeException(nameof(recipe), recipe.RecipeType, "Nobody can make such a recipe."),
    };

    /// <summary>Makes the item at once, or adds it to the queue of its workbench.</summary>
    /// <returns>Null if that was done.</returns>
    public CraftRefusal? Craft()
    {
        if (FindRefusal() is { } refusal)
            return refusal;

        if (recipe.RecipeType == RecipeType.Simple)
            MakeByHand();
        else
            Workbench!.Workbench.AddToCraftQueue(Storage, recipe.Id);
        return null;
    }

    private void MakeByHand()
    {
        var (item, character) = (world.References.InventoryStacks[recipe.ResultId], world.Player.Character);
        var (first, second) = item.Id == FirstBackpackId
            ? (character.Equip, character.Inventories)
            : (character.Inventories, character.Equip);
        recipe.Pay(Storage, allowPayFromInbox: false, world, discount: 0, "craft", "instant");
        foreach (var stack in item.CreateStacks(world, recipe.ResultAmount))
        {
            stack.SetLevel(Known.GetRecipeLevel(recipe.Id));
            world.Providers.Analytics.SendResourceGained(stack, stack.GetAmount(), "craft", "instant");
            if (!first.Add(stack))
                second.Add(stack);
        }

        world.WorldEventBus.SendCraftCompleted(recipe.Id, 1);
    }

    private CraftRefusal? CheckQueue(WorkbenchBuildingModel building) =>
        building.IsIdleWorkbench ? CraftRefusal.NotHere
        : CheckWorkbench(building) ?? CheckAutoRepeat(building.Workbench)
            ?? (Known.NeedBlueprintParts(recipe) ? CraftRefusal.BlueprintParts
                : building.Workbench.CanAddToQueue(recipe.Id) ? CheckIngredients()
                : CraftRefusal.QueueFull);

    private CraftRefusal? CheckEgg() =>
        bound is null || bound.Description.Tier < recipe.ProducedAtWorkbenchTier || !Known.CanCraft(recipe) ? CraftRefusal.WorkbenchTier
        : world.Player.Pets.PetIncubator.GetEggsCount(recipe.ResultId) <= 0 ? CraftRefusal.NoEgg
        : bound.Workbench.CanAddToQueue(recipe.Id) ? null
        : CraftRefusal.IncubatorBusy;

    private CraftRefusal? CheckWorkbench(WorkbenchBuildingModel building) =>
        MissingTiers > 0 ? CraftRefusal.WorkbenchTier
        : !world.GlobalMapMovement.IsNear(location.GlobalMapLocationId) ? CraftRefusal.TooFar
        : building.IsBroken ? CraftRefusal.WorkbenchBroken
        : building.IsUnderConstruction() ? CraftRefusal.WorkbenchUnderConstruction
        : CheckStoryLevel();

    private CraftRefusal? CheckStoryLevel() => Known.NeedBattlepassLevel(recipe) ? CraftRefusal.StoryLevel : null;

    private CraftRefusal? CheckAutoRepeat(BaseWorkbench workbench) =>
        workbench is RegularWorkbench regular && regular.IsAutoRepeatQueue()
            && (!regular.CanAddToLastItemInQueue(recipe.Id) || regular.IsProducing())
            ? CraftRefusal.AutoRepeat
            : null;

    private CraftRefusal? CheckRoom()
    {
        var (item, character) = (world.References.InventoryStacks[recipe.ResultId], world.Player.Character);
        int room = Math.Max(character.Inventories.StackAmountFreeSpace(item), character.Equip.StackAmountFreeSpace(item));
        return room >= recipe.ResultAmount ? null : CraftRefusal.NoRoom;
    }

    private CraftRefusal? CheckIngredients() => recipe.CheckRecipe(Storage) ? null : CraftRefusal.Ingredients;
}
