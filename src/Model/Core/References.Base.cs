/*
 * Loads the tables of the base on first read and links their records to each other afterwards. A
 * property takes its raw node once, builds the records and keeps them in its field, so reading one
 * property from another's build loads the tables in the order they need. The private Cache methods
 * form the second step: they walk finished tables and write into the records what only a look at
 * several tables can tell, such as where an item is made or stored. The order of entries in the
 * data matters there, since the first match wins.
 */
using Murvel.Model.Company;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Shop;

namespace Murvel.Model.Core;

/// <content>The base: its buildings, what they craft, and who trades there.</content>
public sealed partial class References
{
    public Descriptions<BuildingDescription> Buildings => field ??= CreateTypedDescriptions<BuildingDescription>("buildings");

    public Descriptions<BuildingModuleDescription> BuildingModules =>
        field ??= CreateDescriptions<BuildingModuleDescription>("building_modules");

    public Descriptions<BuildingSoundsView> BuildingSoundsViews => field ??= CreateDescriptions<BuildingSoundsView>("building_sounds_view");

    /// <summary>
    /// The key in the data, not the property's name, becomes the table's CollectionName and so
    /// appears in error messages.
    /// </summary>
    public Descriptions<BuilderTabDescription> BuilderTabDescriptions =>
        field ??= CreateDescriptions<BuilderTabDescription>("builder_tabs");

    /// <summary>The variant that branches from a tier.</summary>
    public IReadOnlyDictionary<BuildingDescription, BuildingDescription> BuildingVariantUpgrades =>
        field ??= Buildings.Values.Where(building => building.VariantUpgrade).ToDictionary(variant => Buildings[variant.NextTierId]);

    /// <summary>
    /// Two separate tables with similar keys: this one is "nexus_tree_persists", while the levels
    /// below are stored as plain "nexus_tree".
    /// </summary>
    public Descriptions<NexusTreePersistDescription> NexusTreePersists =>
        field ??= CreateDescriptions<NexusTreePersistDescription>("nexus_tree_persists");

    public Descriptions<NexusTreeLevelDescription> NexusTreeLevels => field ??= CreateDescriptions<NexusTreeLevelDescription>("nexus_tree");

    /// <summary>
    /// Made from the finished levels and not from a node, because TakeNode gives "nexus_tree" away
    /// only once and NexusTreeLevels has it.
    /// </summary>
    public NexusTreeDescription NexusTree => field ??= new(NexusTreeLevels);

    public Descriptions<RecipeDescription> Recipes => field ??= CreateDescriptions<RecipeDescription>("recipes");

    public CraftSystemDescription CraftSystem => field ??= Record<CraftSystemDescription>("craft_system");

    /// <summary>
    /// Has no table of its own. It gets the whole of References, so a table that its constructor
    /// reads is built at that moment if it wasn't before.
    /// </summary>
    [AfterLinking]
    public TechnologiesDescription Technologies => field ??= new(this);

    public Descriptions<WorkbenchDescription> Workbenches => field ??= CreateTypedDescriptions<WorkbenchDescription>("workbenches");

    public WorkbenchSystemDescription WorkbenchSystem => field ??= Record<WorkbenchSystemDescription>("workbench_system");

    public Descriptions<WorkbenchShedView> WorkbenchShedViews => field ??= CreateDescriptions<WorkbenchShedView>("workbench_shed_views");

    public Descriptions<RepairTimeDescription> RepairTimeDescriptions => field ??= CreateDescriptions<RepairTimeDescription>("repair_time");

    /// <summary>
    /// Here an id holds an array of objects, so the description's constructor receives a list of
    /// nodes and not a single one.
    /// </summary>
    public Descriptions<WorkerPetPresetsDescription> WorkerPetPresets =>
        field ??= CreateDescriptionsAsNodeList<WorkerPetPresetsDescription>("worker_pet_presets");

    public Descriptions<AugmentationDescription> Augmentations => field ??= CreateDescriptions<AugmentationDescription>("augmentations");

    public AugmentationCommonDescription AugmentationCommon => field ??= Record<AugmentationCommonDescription>("augmentation_common");

    public Descriptions<WorkTaskDescription> WorkTasks => field ??= CreateDescriptions<WorkTaskDescription>("work_tasks");

    public Descriptions<WorkTaskLevelDescription> WorkTasksLevels =>
        field ??= CreateDescriptions<WorkTaskLevelDescription>("work_tasks_levels");

    public WorkTaskLevelsSystemDescription WorkTaskLevelsSystem => field ??= new(WorkTasksLevels.Values);

    public AfkSimulationDescription AfkSimulation => field ??= Record<AfkSimulationDescription>("afk_simulation");

    public AfkWelcomeBackDescription AfkWelcomeBack => field ??= Record<AfkWelcomeBackDescription>("afk_welcome_back");

    public Descriptions<AfkWizardTipDescription> AfkWizardTips => field ??= CreateDescriptions<AfkWizardTipDescription>("afk_wizard_tips");

    public Descriptions<TraderDescription> Traders => field ??= CreateDescriptions<TraderDescription>("traders");

    public TradersCommonDescription TradersCommon => field ??= Record<TradersCommonDescription>("traders_common");

    public DovecoteDescription DovecoteDescription => field ??= Record<DovecoteDescription>("dovecote");

    /// <summary>
    /// Notes which tag a container's first cell asks for. A cell "0" that is missing or names no
    /// tag adds nothing, and TryAdd keeps the earlier building when two ask for the same tag.
    /// </summary>
    private static void AddBuildingCache(
        OrderedDictionary<string, string> cache, InventoryDescription inventoryDescription, string buildingId)
    {
        if (inventoryDescription.Cells.TryGetValue("0", out var cell) && cell.IsTag)
            cache.TryAdd(cell.Tag, buildingId);
    }

    /// <summary>
    /// Validation is a pass of its own, so that no building is checked before CacheDependencies has
    /// been tried on all of them. Merging the two passes would let ValidateRoot meet buildings that
    /// aren't linked yet.
    /// </summary>
    private void CacheBuildings()
    {
        Resolve(Buildings, building => building.CacheDependencies(this));
        Resolve(Buildings, building => building.ValidateRoot());
        Resolve(Augmentations, augmentation => augmentation.CacheDependencies(this));
    }

    /// <summary>
    /// Goes from buildings to their workbenches to the recipes, and so tells recipes and items
    /// where they are made. Repair and recycle recipes are left out entirely.
    /// </summary>
    private void CacheProducedAt()
    {
        foreach (var building in Buildings.Values.OfType<WorkbenchBuildingDescription>())
        {
            // A building that names an unknown workbench ends the whole step, since this loop
            // doesn't go through Resolve, which could note the failure for one record and go on.
            if (!Workbenches.TryGetValue(building.Workbench, out var workbench))
                throw new DescriptionException(Workbenches.CollectionName, building.Id);

            foreach (var recipe in workbench.Recipes.Where(recipe => !recipe.CheckType(RecipeType.Repair, RecipeType.Recycle)))
            {
                // Runs once for every building that shares the workbench, so a recipe may be told
                // of several. The item below keeps only the first: if buildings A and B both offer
                // its recipe, in that order, it stays with A.
                recipe.CacheProducedAt(building);

                // The recipes of sheds and feeders only name the food that goes in.
                if (!recipe.CheckType(RecipeType.Shed, RecipeType.PetFood) && InventoryStacks.TryGetValue(recipe.ResultId, out var item))
                    item.ProducedAtWorkbenchBuilding ??= building;
            }
        }
    }

    /// <summary>An item is stored at the first chest whose first cell asks for one of its tags.</summary>
    private void CacheStorageBuildings()
    {
        // Keeps the order of insertion, which is what makes "first chest" below mean the first in
        // the table of buildings.
        var chestsByTag = new OrderedDictionary<string, string>();
        foreach (var chest in Buildings.Values.OfType<ContainerBuildingDescription>())
            AddBuildingCache(chestsByTag, chest.Inventory, chest.Id);

        // The chests' order decides, not that of the item's tags: with chest A for "ore" and chest
        // B for "wood", an item tagged "wood" and "ore" goes to A. If no chest matches, the
        // default pair has a null Value, and the item gets null.
        foreach (var item in InventoryStacks.Values)
            item.StoredAtBuilding = chestsByTag.FirstOrDefault(chest => item.Tags.Contains(chest.Key)).Value;
    }

    /// <summary>
    /// Items find their build recipe first; then recipes get their position, counted from 0 in
    /// table order, so moving a recipe within the data changes its number.
    /// </summary>
    private void CacheRecipes()
    {
        Resolve(InventoryStacks, item => item.CacheBuildRecipe(this));
        foreach (var (position, recipe) in Recipes.Values.Index())
            recipe.CacheDependencies(position);
    }

    private void CacheNexusPersists() => Resolve(NexusTreePersists, persist => persist.CacheDependencies(this));
}
