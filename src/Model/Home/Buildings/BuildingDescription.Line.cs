/*
 * Chains the tiers of a building from the first one upward and gives them one shared root
 * description. A first tier gets its root in the constructor; CacheDependencies, called on it,
 * then follows NextTierId, and LinkTo and Join pass the root, the upgrade recipe and the last
 * collection from tier to tier. The same walk fills the root's UpgradeList and VariantUpgradeList.
 * Until it has run, later tiers have no root, so the properties that read through Line throw on
 * them.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Model.Home;

/// <content>The line of tiers that a building belongs to. It is linked once, after all tables are read.</content>
public abstract partial class BuildingDescription
{
    /// <summary>
    /// Set by the constructor for a first tier and by Join for the others; Join refuses to replace
    /// it.
    /// </summary>
    private BuildingRootDescription? _root;

    /// <summary>This is the first tier of its line.</summary>
    public bool Root { get; }

    /// <summary>This is an alternative upgrade of the tier that <see cref="NextTierId"/> names.</summary>
    public bool VariantUpgrade { get; }

    public string NextTierId { get; }

    public BuildingDescription? PrevTier { get; private set; }

    /// <summary>For a variant, the tier from which it branches.</summary>
    public BuildingDescription? NextTier { get; private set; }

    /// <summary>
    /// A variant gets the recipe named in its own node from the constructor. Other tiers get the
    /// next tier's BuildRecipe from LinkTo, so it stays null on the last tier.
    /// </summary>
    public RecipeDescription? UpgradeRecipe { get; private set; }

    /// <summary>The last collection before this tier.</summary>
    public BuildingCollectionDescription? PrevCollection { get; private set; }

    /// <summary>
    /// True only if the tier directly before this one has a collection, while PrevCollection may
    /// come from further back.
    /// </summary>
    public bool WasUpgradedByCollection { get; private set; }

    public string RootId => Line.Id;

    public int MaxAmount => Line.MaxAmount;

    public bool ShowAmount => Line.ShowAmount;

    public string SubType => Line.SubType;

    public string WorkbenchTypeIcon => Line.WorkbenchTypeIcon;

    public IReadOnlyList<BuildingDescription> UpgradeList => Line.UpgradeList;

    public IReadOnlyList<BuildingDescription> VariantUpgradeList => Line.VariantUpgradeList;

    public bool ManageUpgradeFromBuildMenu => Line.ManageUpgradeFromBuildMenu;

    public bool DisallowRotation => Line.DisallowRotation;

    public bool HideInWorkshop => Line.HideInWorkshop;

    public bool HideWorkerAssignmentPanel => Line.HideWorkerAssignmentPanel;

    public bool HideCraftQueue => Line.HideCraftQueue;

    public int WorkshopSortingOrder => Line.WorkshopSortingOrder;

    public LocationHistoryDescription? Location => Line.Location;

    public int GridSizeXForCheats => Line.GridSizeX;

    private BuildingRootDescription Line => _root ?? throw new DescriptionException("no root description", Id);

    public string GetWorkbenchTypeRightButtonIcon() => OrTypeIcon(Line.WorkbenchTypeRightButtonIcon);

    public string GetWorkbenchTypeLeftButtonIcon() => OrTypeIcon(Line.WorkbenchTypeLeftButtonIcon);

    /// <summary>The next tier that is no scaffold.</summary>
    public BuildingDescription? GetNextTierAfterConstruction() =>
        NextTier is ConstructionBuildingDescription scaffold ? scaffold.NextTier : NextTier;

    /// <summary>All that was paid to reach this tier, first tier first.</summary>
    public List<RecipeDescription> GetAllUpgradeRecipes()
    {
        // A variant is not in UpgradeList, so its walk ends at the tier from which it branches.
        var target = VariantUpgrade ? NextTier : this;
        var recipes = new List<RecipeDescription>();
        foreach (var tier in UpgradeList)
        {
            if (tier.BuildRecipe is { Ingredients.Count: > 0 } recipe)
                recipes.Add(recipe);
            // Tested after the recipe is added, so the target's own price is included: tier 2
            // collects from tiers 0, 1 and 2.
            if (tier == target)
                break;
        }

        return recipes;
    }

    /// <summary>A first tier links its whole line.</summary>
    public void CacheDependencies(References references)
    {
        if (!Root)
            return;

        var root = Line;
        root.CacheLocation(references);
        // NextTier is read only after the body has linked it, so the loop follows the chain as it
        // grows. A chain that leads back to one of its tiers can't run forever, because Join
        // throws there.
        for (var tier = this; tier is not null; tier = tier.NextTier)
        {
            if (references.BuildingVariantUpgrades.TryGetValue(tier, out var variant))
            {
                variant.Join(root);
                variant.NextTier = tier;
                root.VariantUpgradeList.Add(variant);
            }

            if (tier.NextTierId.Length > 0)
                tier.LinkTo(references.Buildings[tier.NextTierId]);
            root.UpgradeList.Add(tier);
            if (tier.Id == root.Id)
                throw new ArgumentException($"building id '{tier.Id}' can't be the same with root id '{root.Id}'");
        }
    }

    /// <summary>Fails for a tier that no line reaches.</summary>
    public void ValidateRoot() => _ = Line;

    private void LinkTo(BuildingDescription next)
    {
        NextTier = next;
        // A tier that is already in a line fails here, before its own links are changed.
        next.Join(Line);
        if (UpgradeRecipe is not null)
        {
            throw new ArgumentException(
                $"'{Id}' already has upgrade recipe '{UpgradeRecipe.Id}'. failed to set upgrade to building '{NextTierId}'");
        }

        UpgradeRecipe = next.BuildRecipe;
        next.PrevTier = this;
        // The latest collection is carried forward: if only tier 0 has one, tiers 1 and 2 both get
        // it here, but only tier 1 counts as upgraded by it.
        next.PrevCollection = Collection ?? PrevCollection;
        next.WasUpgradedByCollection = Collection is not null;
        // Needs the recipe set above, since the collection takes its amounts from the ingredients.
        // A next tier without a recipe is accepted only when there is no collection.
        Collection?.CacheRecipe(UpgradeRecipe ?? throw new ArgumentException(
            $"building '{next.Id}' can't be built, building '{Id}' hasn't recipe. failed to set upgrade building."));
    }

    private void Join(BuildingRootDescription root)
    {
        if (_root is not null)
            throw new ArgumentException($"'{Id}' already has root '{_root.Id}'. failed to set root '{root.Id}'");
        _root = root;
    }

    /// <summary>
    /// An empty icon name falls back to the line's common workbench icon.
    /// </summary>
    private string OrTypeIcon(string icon) => icon.Length > 0 ? icon : WorkbenchTypeIcon;
}
