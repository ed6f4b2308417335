/*
 * Joins the food list, the recipe view, the feeder's statistics and the buttons that add food.
 * SetRecipe is the one place where the chosen food changes, and it passes the choice to the list
 * and the recipe view before UpdateAddButtons asks the feeder whether it fits. Food added, storage
 * changes and a completed payment ask again without changing the choice. OnShow has to bind the
 * parts to the building before it selects the first food.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Pets;

/// <summary>Puts food from the storage into the feeder from which all workers eat.</summary>
[TypeKey<DialogController>(PetFeederPanel.Id)]
public sealed class PetFeederPanel : DialogPanelController
{
    public const string Id = "pet_feeder";

    private const int QuantityToAdd20 = 20;

    [Authored] private ResearchItemsController _researchItemsController;
    [Authored] private EmbeddedPanelTitleController _embeddedPanelTitle;
    [Authored] private RecipeController _recipeController;
    [Authored] private PetFeederStatsController _statsController;
    [Authored] private PetFeederAddButtonController _addButton;
    [Authored] private PetFeederAddButtonController _add20Button;
    [Authored] private InAppPayButtonFeeder _inAppPayButtonFeeder;

    private PetDialogContext? _context;
    private LocationModel _location = null!;
    private RecipeDescription? _recipe;

    private World World => _manager.RunningWorld;

    private PetsModel Pets => World.Player.Pets.Pets;

    /// <summary>
    /// Null without a building or when its workbench isn't a feeder; adding food then does nothing
    /// and the buttons get no reason.
    /// </summary>
    private PetFeederWorkbench? Feeder => _context?.Building?.Workbench as PetFeederWorkbench;

    public override void SelectDefaultControl()
    {
        if (!_researchItemsController.UpdateGamepadSelection())
            base.SelectDefaultControl();
    }

    protected override bool TrySetContext(DialogContext context) => (_context = context as PetDialogContext) is not null;

    protected override DialogContext MakeDefaultContext() => new PetDialogContext(Id, null, null);

    protected override void OnInit()
    {
        _researchItemsController.Init(_manager);
        _embeddedPanelTitle.Init(_manager);
        _recipeController.Init(_manager);
        _statsController.Init(_manager);
        _inAppPayButtonFeeder.Init(_manager);
        Listen(_researchItemsController, nameof(ResearchItemsController.OnRecipeSelected), SetRecipe);
        Listen(_embeddedPanelTitle, nameof(_embeddedPanelTitle.OnSelected), OnCraftQueueSelected);
        // The payment has cleared the offer, so this decides afresh between the pay button and the
        // ordinary ones.
        Listen(_inAppPayButtonFeeder, nameof(InAppPayButtonFeeder.PaymentCompleted), UpdateAddButtons);
        Listen(_addButton.Button, nameof(Button.Clicked), () => TryAdd(1));
        Listen(_add20Button.Button, nameof(Button.Clicked), () => TryAdd(QuantityToAdd20));
    }

    protected override void OnShow()
    {
        // _location is stored first because SetRecipe, further down, passes it to the feeder.
        var (location, building) = (_location = _context.GetLocation(_manager), _context?.Building);
        _researchItemsController.SetWorkbench(location, building);
        _statsController.SetWorkbench(location, building);
        _recipeController.OnShow(location.Builder);
        _recipeController.SetWorkbench(building);
        _embeddedPanelTitle.Owner.SetActive(building is not null);
        if (building is not null)
            _embeddedPanelTitle.Show(location, building);
        SetRecipe(_researchItemsController.GetFirstVisible());
        // Uses the _recipe that SetRecipe has just stored.
        _researchItemsController.SetScrollPosition(_recipe);
        // The answer depends on the room in the feeder and on the food in storage, so both are
        // followed while the panel is shown.
        ListenWhileShown(Pets, nameof(PetsModel.FoodAmountAdded), UpdateAddButtons);
        ListenWhileShown(location.Builder.StorageInventories, nameof(StorageInventories.InventoriesChanged), UpdateAddButtons);
    }

    protected override void OnHide()
    {
        _researchItemsController.Hide();
        _statsController.Hide();
        _recipeController.OnHide();
        _inAppPayButtonFeeder.Hide();
    }

    private void SetRecipe(RecipeDescription? recipe)
    {
        // The assignment inside the condition stores the choice, which UpdateAddButtons reads at
        // the end. Null hides the recipe view.
        _recipeController.Owner.SetActive((_recipe = recipe) is not null);
        _recipeController.SetRecipe(recipe, isWorkbenchMode: true);
        _researchItemsController.SetCurrentRecipe(recipe);
        UpdateAddButtons();
    }

    /// <summary>Whoever goes on to the upgrade with keys or a gamepad lets go of the food.</summary>
    private void OnCraftQueueSelected()
    {
        if (_manager.GamepadManager.GamepadNavigation.IsMoving)
            SetRecipe(null);
    }

    private void TryAdd(int quantity)
    {
        _manager.SoundManager.PlayClickSound();
        // The buttons aren't refreshed here; that follows from the food and storage events.
        Feeder?.AddFood(_location, _recipe, quantity);
    }

    private void UpdateAddButtons()
    {
        // The question is asked for a single item and both buttons share the answer, so the button
        // for 20 is also open when fewer than 20 can be added.
        var reason = Feeder?.CanAddFood(_location, _recipe, 1).Reason;
        _addButton.SetReason(reason);
        _add20Button.SetReason(reason);

        // The food is offered for money only when storage has none of it. For any other reason
        // null is passed, which makes TryOffer hide the pay button.
        var isForSale = _inAppPayButtonFeeder.TryOffer(_context?.Building, reason == AddPetFoodReason.NoItemsToFeed ? _recipe : null);
        // The pay button and the two ordinary ones exclude each other.
        _addButton.Owner.SetActive(!isForSale);
        _add20Button.Owner.SetActive(!isForSale);
    }
}
