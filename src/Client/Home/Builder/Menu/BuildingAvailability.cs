using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Home;

/// <summary>Which buildings the menu lists.</summary>
public static class BuildingAvailability
{
    /// <summary>All that it can ever list, by the level that unlocks them.</summary>
    public static IEnumerable<BuildingDescription> Catalogue(References references) => references.Buildings.Values
        .Where(static building => building is { ShowInMenu: true, BuildRecipe: not null })
        .OrderBy(static building => building.BuildRecipe!.RequiredMinBpLevel)
        .ThenBy(static building => building.BuildRecipe!.Order);

    /// <param name="evenIfLocked">One that the player can't build yet counts too, unless its level hides it.</param>
    public static bool CheckBuildingAvailable(BuildingDescription building, World world, bool evenIfLocked)
    {
        var recipes = world.Player.Recipes;
        if (building.BuildRecipe is { } recipe && !recipes.CanCraft(recipe)
            && (!evenIfLocked || building.HideIfUnavailableByLevel && recipes.NeedBattlepassLevel(recipe)))
            return false;
        return !IsHidden(building, world.Player)
            && (building.BuildRequirementId.Length == 0
                || world.References.Requirements[building.BuildRequirementId].Requirement.Check(world.Player, world));
    }

    /// <summary>It is listed only while the player carries its materials, and some are lacking.</summary>
    public static bool IsHidden(BuildingDescription building, Player player) =>
        building is { HideIfUnavailable: true, BuildRecipe: { } recipe }
        && recipe.Ingredients.Any(needed => player.Character.Inventories.StackAmount(needed.Key) < needed.Value);

    public static bool CheckAvailableByBuildingsCount(BuildingDescription building, LocationModel location) =>
        building is { ManageUpgradeFromBuildMenu: true, PrevTier: { } previous }
            ? location.Buildings.CountBuilding(previous.Id) > 0
            : location.Buildings.CountSameTypeBuilding(building.Id) < location.Builder.GetMaxBuildingsCount(building);

    public static int GetDisplayBuiltCount(BuildingDescription building, LocationModel location) => building.ManageUpgradeFromBuildMenu
        ? location.Buildings.CountBuilding(building.Id)
        : location.Buildings.CountSameTypeBuilding(building.Id);
}
