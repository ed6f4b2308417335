/*
 * Shows a button while a building's upgrade can be reached, and opens the fitting dialog when it
 * is clicked. Init comes first: it stores the manager that the other steps read, connects the
 * click and hides the button. SetBuilding and SetBuildingBlinkOnce both go through TrySetTarget,
 * which keeps the building and its location for OnClick, or clears them and hides the button.
 * Dispose stops listening and forgets the target.
 */
using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Model.Shop;
using Murvel.Platform.Animation;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>In a building's window, leads to its upgrade; blinks when that can be paid.</summary>
public sealed class UpgradeBuildingButtonController : ControllerBase
{
    private const string BlinkLoop = "Blink";
    private const string BlinkOnce = "BlinkOnce";

    [Authored] private Button _button;
    [Authored] private Animator _buttonAnimator;
    [Authored] private Text _text;

    private GameManager _manager = null!;
    private (BuildingModel Building, LocationModel Location)? _target;

    public static void OpenUpgradeDialog(GameManager manager, BuildingModel building, LocationModel location)
    {
        // A building without a collection has a separate upgrade dialog; one with a collection
        // opens the fullscreen dialog for its kind. A kind that UpgradeContextOf doesn't know
        // opens nothing.
        if (building.Collection is null)
            manager.DialogsManager.Get<UpgradeBuildingDialogController>()?.Show(location, building);
        else if (UpgradeContextOf(building, location) is { } context)
            manager.DialogsManager.ShowFullscreenDialog(context);
    }

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_button, nameof(Button.Clicked), OnClick);
        Owner.SetActive(false);
    }

    public void Dispose()
    {
        EndListening();
        _target = null;
    }

    public void SetBuilding(LocationModel location, BuildingModel? building)
    {
        if (!TrySetTarget(location, building))
            return;

        var world = _manager.RunningWorld;
        // Chosen by the same test as in OpenUpgradeDialog, so the blinking speaks of the upgrade
        // that a click leads to.
        var recipe = building.Collection is null ? building.Description.UpgradeRecipe : building.Collection.Description.Recipe;
        // Without a builder or a recipe the upgrade counts as not affordable.
        var isAffordable = location.Builder is { } builder && recipe?.CheckRecipe(builder.StorageInventories) == true;
        _buttonAnimator.SetBool(BlinkLoop, isAffordable);
        // The single blink is for an upgrade that can't be paid, as long as the tutorial flag is
        // unset and the shop has a transaction for the building. It never joins the loop.
        SetBlinkOnce(
            !isAffordable && !world.Tutorial.UpgradeBuildingDialogVisited && ShopV2BuildingItemModel.GetTransactionId(building, world) is not null);
    }

    /// <summary>
    /// Leaves the looping blink as the last SetBuilding set it.
    /// </summary>
    public void SetBuildingBlinkOnce(LocationModel location, BuildingModel? building, bool blinkOnce)
    {
        if (TrySetTarget(location, building))
            SetBlinkOnce(blinkOnce);
    }

    public void SetTextTerm(string term) => _text.Term = term;

    private static DialogContext? UpgradeContextOf(BuildingModel building, LocationModel location)
    {
        const string tab = "collection_upgrade";
        // The first match wins, so the arms for particular workbenches have to stand above the
        // general one, which would take them all.
        return building switch
        {
            PetodexBuildingModel => new EncyclopediaDialogContext(tab, building, location),
            WorkbenchBuildingModel { Workbench: PetFeederWorkbench } feeder => new PetDialogContext(tab, feeder, location),
            WorkbenchBuildingModel { Workbench: IncubatorWorkbench } incubator => new IncubatorDialogContext(tab, incubator, location),
            WorkbenchBuildingModel { Workbench: ElectricityGeneratorWorkbench } generator =>
                new ElectricityGeneratorDialogContext(tab, generator, location),
            WorkbenchBuildingModel workbench => new WorkbenchCraftDialogContext(tab, workbench, location),
            ContainerBuildingModel container => LootDialogContext.ForBuilding(tab, container, location),
            WarehouseBuildingModel => new WarehouseDialogContext(tab, building, location),
            RewardBuildingBuildingModel => new RewardBuildingCollectionUpgradeDialogContext(building, location),
            MurvelHouseBuildingModel => new MurvelHouseDialogContext(tab, building, location),
            _ => null,
        };
    }

    private bool TrySetTarget(LocationModel location, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] BuildingModel? building)
    {
        var world = _manager.RunningWorld;
        // The pattern comes first because it also rules out null, which the calls after it rely
        // on. No building at all therefore hides the button like a broken one.
        var applies = building is { Description: { NextTier: not null, Collection: not null }, IsBroken: false }
            && !building.IsUnderConstruction() && world.GlobalMapMovement.IsNear(location.GlobalMapLocationId)
            && !world.Tutorial.TutorialUi.DialogButtonsHidden;
        _target = applies ? (building!, location) : null;
        Owner.SetActive(applies);
        return applies;
    }

    private void SetBlinkOnce(bool blinks)
    {
        // Switching it off also takes back a trigger set earlier.
        if (blinks)
            _buttonAnimator.SetTrigger(BlinkOnce);
        else
            _buttonAnimator.ResetTrigger(BlinkOnce);
    }

    private void OnClick()
    {
        // With no target a click does nothing and makes no sound.
        if (_target is not var (building, location))
            return;
        OpenUpgradeDialog(_manager, building, location);
        _manager.SoundManager.PlayClickSound();
    }
}
