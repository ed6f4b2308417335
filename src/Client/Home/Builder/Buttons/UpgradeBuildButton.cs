/*
 * Upgrades the selected building and shows what that takes. UpdateView fills the price items from
 * the upgrade recipe and the location's storage. The checks differ on a lacking price:
 * CheckIsAppliable forgives it when the shop sells the building, the hint also when the upgrade is
 * managed from the menu, and ApplyAction never.
 */
using Murvel.Model.Company;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>Pays for the next tier of a building that has no collection to fill, or that is upgraded from the menu.</summary>
public sealed class UpgradeBuildButton : BuildButtonControllerBase
{
    [Authored] private PriceBuildButtonItem[] _priceItems = [];

    /// <summary>
    /// This button shows only in the Edit state and OkBuildButton never does, so the two don't
    /// compete for the row's hint.
    /// </summary>
    public override bool IsDefaultActionInState => true;

    /// <summary>One that the shop could pay for looks ready.</summary>
    public override CheckBuilding CheckIsAppliable(BuildingController view) =>
        BuilderController.CheckUpgradeBuilding() is var check && CanBePurchased(check) ? CheckBuilding.Ok : check;

    /// <summary>What the menu offers shows its price beside the button.</summary>
    public override CheckBuilding CheckIsAppliableForHint(BuildingController view) =>
        CheckIsAppliable(view) is var check && check == CheckBuilding.Price && view.Building.Description.ManageUpgradeFromBuildMenu
            ? CheckBuilding.Ok
            : check;

    public override bool UpdateView(BuildingController view)
    {
        // The base call sets visibility and alpha. When it gives false, the price items and label
        // are left as they were.
        if (!base.UpdateView(view) || view.Building.Description.UpgradeRecipe is not { } recipe)
            return false;
        SetupResources(recipe.Ingredients);
        SetLabel(view.Building is CollectionBuildingModel ? "building_action_build" : "building_action_upgrade");
        return true;
    }

    /// <summary>
    /// A view without a model fails the pattern, so the later conditions can rely on building.
    /// </summary>
    protected override bool CheckIsVisible(BuildingController view) => State == BuildButtonsUiState.Edit
        && view.Model is { IsBroken: false, Description.UpgradeRecipe: not null } building
        && building is not (ConstructionBuildingModel or ClanBuildingModel)
        && (building.Description.ManageUpgradeFromBuildMenu || building.Collection is null)
        && !building.IsUnderConstruction() && building.CanUpgrade();

    /// <summary>What the button has no room for is left out.</summary>
    private void SetupResources(IReadOnlyDictionary<string, int> ingredients)
    {
        // Counts the items filled: with 2 ingredients and 3 items it ends at 2, and the last loop
        // switches off index 2.
        var (used, storage) = (0, Battle.Location.Builder.StorageInventories);
        foreach (var (stackId, needed) in ingredients.Take(_priceItems.Length))
            _priceItems[used++].Setup(World, stackId, needed, storage.StackAmount(stackId));
        for (var i = 0; i < _priceItems.Length; i++)
            _priceItems[i].Owner.SetActive(i < used);
    }

    protected override void ApplyAction(BuildingController view)
    {
        // Press has only passed the softened check, which turns a lacking price into Ok when the
        // shop sells the building. The plain check is made here, so such a press shows the price
        // hint and upgrades nothing.
        if (BuilderController.CheckUpgradeBuilding() is not CheckBuilding.Ok and var check)
        {
            Row.Hint.Show(check);
            return;
        }

        BuilderController.PlayAnyOf(view.BuildingDescriptionView.View.Sounds.UpgradeSound);
        BuilderController.UpgradeBuilding();
    }
}
