/*
 * One record serves both building and upgrading: an instance id in it means upgrade, none means
 * build. Generate puts the summed ingredients before the record, and GetFurnitureTransactionId
 * works out from the same kind of recipe and the construction time which transaction the purchase
 * uses. Apply checks the home again, because it may have changed since the record was made, and
 * lets the builder console pay from the inbox. If a check fails, Apply does nothing.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>
/// Builds or upgrades a building at home without a wait. Its materials come before it in the same purchase, and are paid from the
/// inbox; if it can't be built any more, they stay there.
/// </summary>
public sealed class ShopV2BuildingItemModel(ShopV2BuildingFurnitureItemData data, World world) : ShopV2ItemModel(data, world)
{
    /// <summary>
    /// An absent id becomes empty text, so that lookups by it get a key that isn't null.
    /// </summary>
    public string BuildingId => data.FurnitureId ?? "";
    public override bool IsVisible => false;

    /// <param name="buildingInstanceId">The building to upgrade; none for a new one.</param>
    public static List<ShopV2ItemData> Generate(
        string buildingId, string? buildingInstanceId, BuilderGridPosition position, int rotationIndex, World world)
    {
        // The record's Y holds the grid's Z; Build passes it back as the second coordinate, so the
        // two places must agree.
        var record = new ShopV2BuildingFurnitureItemData
        {
            FurnitureId = buildingId,
            BuildingInstanceId = buildingInstanceId,
            RotationIndex = rotationIndex,
            X = position.X,
            Y = position.Z,
        };
        // Ingredients of the same stack become one item: 3 and 2 give one of 5. The record comes
        // last, because the materials must reach the inbox before it is applied.
        return
        [
            .. GetAllRecipes(record, world).SelectMany(recipe => recipe.Ingredients)
                .GroupBy(ingredient => ingredient.Key, ingredient => ingredient.Value)
                .OrderBy(ingredient => world.References.InventoryStacks[ingredient.Key].SortingOrder)
                .Select(ingredient => ShopV2StackItemModel.GenerateItem(ingredient.Key, ingredient.Sum())),
            record,
        ];
    }

    /// <summary>What has to be paid for.</summary>
    public static List<RecipeDescription> GetAllRecipes(ShopV2BuildingFurnitureItemData record, World world) =>
        GetTargetBuildingRecipe(record.FurnitureId ?? "", record.BuildingInstanceId, world) is { } recipe ? [recipe] : [];

    /// <summary>
    /// When upgrading, the id is that of the building as it stands, so the recipe is taken from its
    /// next tier. An unknown id, a last tier or a missing recipe gives null.
    /// </summary>
    public static RecipeDescription? GetTargetBuildingRecipe(string buildingId, string? buildingInstanceId, World world)
    {
        var building = world.References.Buildings.GetValueOrDefault(buildingId);
        return (string.IsNullOrEmpty(buildingInstanceId) ? building : building?.NextTier)?.BuildRecipe;
    }

    /// <summary>If that very building is gone, another of its kind will do.</summary>
    public static BuildingModel? GetBuildingToUpgrade(string buildingId, string? buildingInstanceId, World world)
    {
        // Upgrades are looked for only at home; an unknown kind or a missing home gives null.
        if (!world.References.Buildings.ContainsKey(buildingId) || world.GlobalMap.GetHomeLocation()?.Buildings is not { } buildings)
            return null;
        return buildings.TryGetBuildingByInstanceId(buildingInstanceId, out var building)
            ? building
            : buildings.Values.FirstOrDefault(other => other.Description.Id == buildingId);
    }

    public static string? GetTransactionId(BuildingModel building, World world) =>
        GetTransactionId(building.Description.Id, building.InstanceId, world);

    /// <summary>
    /// Only whether there is an instance id counts here, as it picks the upgrade or the new
    /// building; the instance itself isn't looked up.
    /// </summary>
    public static string? GetTransactionId(string buildingId, string? buildingInstanceId, World world) =>
        world.References.Buildings.TryGetValue(buildingId, out var building)
            ? GetFurnitureTransactionId(building, !string.IsNullOrEmpty(buildingInstanceId), world)
            : null;

    /// <summary>Null if it can't be bought.</summary>
    public static string? GetFurnitureTransactionId(BuildingDescription building, bool isUpgradeMode, World world)
    {
        var references = world.References;
        // The two comparisons treat absence differently: a missing pack makes the building
        // unavailable, while a missing requirement counts as met. The requirement is that of the
        // target, which is the next tier in upgrade mode.
        if (references.ShopV2Packs.GetValueOrDefault(references.ShopV2Common.BuildingPackId)?.CanBePaid(world) != true
            || (isUpgradeMode ? building.NextTier : building) is not { BuildRecipe: { } recipe } target
            || references.Requirements.GetValueOrDefault(target.BuyRequirementId)?.Requirement.Check(world.Player, world) == false)
            return null;
        // Ingredients with an amount of zero or less are left out, and a target without
        // construction data counts as taking 0 seconds.
        return references.ShopV2BuildingCollections.CalculateCollectionTransactionId(
            recipe.Ingredients.Where(ingredient => ingredient.Value > 0), target.Construction?.Time ?? 0, references);
    }

    /// <summary>
    /// An empty id counts as none, the same test that the recipe and transaction lookups use.
    /// </summary>
    public bool IsUpgradeMode() => !string.IsNullOrEmpty(data.BuildingInstanceId);

    /// <summary>The seconds that the purchase saves.</summary>
    public int GetUpgradeTime() => IsUpgradeMode()
        ? ShopV2BuildingCollectionItemModel.GetUpgradeTime(GetBuildingToUpgrade(BuildingId, data.BuildingInstanceId, World))
        : (int)(World.References.Buildings.GetValueOrDefault(BuildingId)?.GetConstructionTime(0) ?? 0);

    public override void Apply(ShopV2PackDescription? pack)
    {
        if (World.GlobalMap.GetHomeLocation() is not { } home || World.Providers.BuilderConsole.GetBuilderConsole(home) is not { } console)
            return;
        if (IsUpgradeMode())
            Upgrade(home.BuilderWriter, console);
        else
            Build(home.BuilderWriter, console);
    }

    private void Upgrade(BuilderModel builder, IBuilderConsole console)
    {
        // Price is let through beside Ok, because the upgrade may be paid from the inbox.
        if (GetBuildingToUpgrade(BuildingId, data.BuildingInstanceId, World) is { } building
            && builder.CheckUpgradeBuilding(building) is CheckBuilding.Ok or CheckBuilding.Price)
            console.UpgradeBuilding(building, allowPayFromInbox: true, skipConstructionTime: true);
    }

    private void Build(BuilderModel builder, IBuilderConsole console)
    {
        // The recipe isn't checked below for the same reason: the materials may lie in the inbox.
        // The place and rotation still have to be valid.
        var position = new BuilderGridPosition(data.X, data.Y);
        if (!World.References.Buildings.TryGetValue(BuildingId, out var description)
            || builder.CheckBuildBuilding(position, data.RotationIndex, description, checkRecipe: false) != CheckBuilding.Ok)
            return;
        var building = console.BuildBuilding(position, data.RotationIndex, description, allowPayFromInbox: true);
        // The build call has no option to skip the wait, so a building that is still under
        // construction gets a second call that does.
        if (building.IsUnderConstruction())
            builder.UpgradeBuilding(building, skipConstructionTime: true);
    }
}
