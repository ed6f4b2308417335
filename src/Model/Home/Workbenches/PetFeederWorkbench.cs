/*
 * Fills the pets' food store with items from a location's storage, and reports how full that store
 * is. CanAddFood works out a reason, a count and the food's worth without changing anything;
 * AddFood acts on that answer, removing the items first and then adding the food. The amount is
 * kept by the pets system, while the capacity is computed anew at each call from the description
 * and the VIP bonus. GetFoodPercentage relates the two, GetFeederStatus grades the result, and the
 * timer icon follows that grade.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>How urgently the feeder needs filling.</summary>
public enum PetFeederStatus
{
    Normal,
    Warning,
    Critical,
}

/// <summary>The workbench of the feeder: it measures the pets' store of food against its capacity.</summary>
[TypeKey<BaseWorkbench>("pet_feeder")]
public sealed class PetFeederWorkbench(
    PetFeederWorkbenchDescription description, WorkbenchBuildingData data, BuildingModel building, World world)
    : RegularWorkbench(description, data, building, world)
{
    public new PetFeederWorkbenchDescription Description { get; } = description;

    public PetsSystem PetsSystem => World.Player.Pets;

    public override int CraftQueueLimit => 1;

    public override string? DialogId => World.Providers.Dialogs.PetFeederPanelId;

    public override bool HideSourceWorkbenchInRecipeDescription => false;

    public override bool ForceShowCraftTimer => true;

    protected override bool HasFastCraftOptimization => false;

    public override bool NeedsCraftTimer() => true;

    public override void AddManualCraftTime(double dt) => WarnNoManualCraft("pet feeder family class");

    public double GetFoodAmount() => PetsSystem.Pets.FoodAmount;

    /// <summary>
    /// The cast drops the fraction: 25 times a multiplier of 1.5 gives 37, not 37.5.
    /// </summary>
    public int GetMaxFoodAmount() => (int)(Description.MaxFood * World.Player.Vips.Bonuses.GetFeederCapacityMultiplier());

    /// <summary>
    /// Can exceed 100, because the last item fed may overshoot the capacity. Without any capacity
    /// it gives 0 instead of dividing by zero.
    /// </summary>
    public double GetFoodPercentage() => GetMaxFoodAmount() is var max and > 0 ? GetFoodAmount() * 100 / max : 0;

    /// <summary>How many items would be fed, and what they are worth. The last one goes in whole, even beyond the brim.</summary>
    /// <param name="location">Has the stores that the food comes from.</param>
    /// <param name="recipe">Names the food by its result.</param>
    public (AddPetFoodReason Reason, int Count, double Food) CanAddFood(LocationModel location, RecipeDescription? recipe, int quantity)
    {
        if (!World.GlobalMapMovement.IsNear(location.GlobalMapLocationId))
            return (AddPetFoodReason.TooFar, 0, 0);
        if (recipe is null)
            return (AddPetFoodReason.NoRecipe, 0, 0);

        var hunger = References.PetsCommon.PetsStats.PetsHungerStat;
        // A worth of zero or less is refused here because the count below divides by it.
        if (!References.InventoryStacks[recipe.ResultId].Stats.TryGetValue(hunger.Id, out var worth) || worth.Default <= 0)
            return (AddPetFoodReason.NoHungerStat, 0, 0);

        // Negative after an overshoot, which the next check treats as full.
        double room = GetMaxFoodAmount() - GetFoodAmount();
        if (room <= 0)
            return (AddPetFoodReason.FeederIsFull, 0, 0);

        int held = location.Builder.StorageInventories.StackAmount(recipe.ResultId);
        // Rounding up lets the last item overshoot. With room for 25 and a worth of 10, 2.5
        // becomes 3; if 5 are held and 8 are asked for, 3 items go in and add 30.
        int count = Math.Min(Math.Min(held, quantity), (int)Math.Ceiling(room / worth.Default));
        return (held == 0 ? AddPetFoodReason.NoItemsToFeed : AddPetFoodReason.CanAdd, count, count * worth.Default);
    }

    /// <summary>Moves as much of a food as fits from the location's stores into the feeder.</summary>
    public AddPetFoodReason AddFood(LocationModel location, RecipeDescription? recipe, int quantity)
    {
        var (reason, count, food) = CanAddFood(location, recipe, quantity);
        if (reason != AddPetFoodReason.CanAdd)
            return reason;

        // The recipe can't be null here, since CanAddFood would have answered NoRecipe.
        location.Builder.StorageInventories.RemoveStackAmount(recipe!.ResultId, count, allowPayFromInbox: false);
        World.Providers.Analytics.SendResourceSpend(recipe.ResultId, "", count, "fuel", "pet", "");
        PetsSystem.Pets.AddPetFood(food);
        return reason;
    }

    public PetFeederStatus GetFeederStatus()
    {
        // GetFoodPercentage gives 0 when there is no capacity, which could otherwise be graded as
        // critical.
        if (GetMaxFoodAmount() < 1)
            return PetFeederStatus.Normal;

        double percentage = GetFoodPercentage();
        // The critical bound is exclusive and the warning bound inclusive: a percentage exactly at
        // either one is a warning, provided that the critical bound isn't the higher.
        return percentage < References.PetsCommon.FeederCriticalPercent ? PetFeederStatus.Critical
            : percentage <= References.PetsCommon.FeederWarningPercent ? PetFeederStatus.Warning
            : PetFeederStatus.Normal;
    }

    public string GetCraftTimerSpritePath() => GetFeederStatus() switch
    {
        PetFeederStatus.Critical => References.PetsCommonViews.LowIcon,
        PetFeederStatus.Warning => References.PetsCommonViews.MediumIcon,
        _ => References.PetsCommonViews.FullIcon,
    };
}
