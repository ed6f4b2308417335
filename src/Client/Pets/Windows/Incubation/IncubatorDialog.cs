/*
 * Ties a workbench context to the parts of a dialog: OnShow unwraps the incubator from the
 * context, binds each part to it and picks a recipe in the grid. From then on the grid's
 * OnSelected event drives SetRecipe, which hands the recipe to the description and the buttons.
 * Eggs reported by the incubator go on to the player's pet incubator model.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Story;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Pets;

/// <summary>The eggs on the left, what the chosen one may hold in the middle, and the egg that is hatching on the right.</summary>
[TypeKey<DialogController>(IncubatorDialog.Id)]
public sealed class IncubatorDialog : DialogPanelController
{
    public const string Id = "incubator";

    [Authored] private EggItemsGridAdapter _itemsGrid;
    [Authored] private EggDescriptionView _eggDescription;
    [Authored] private DescriptionButtonsPanelController _buttonsPanelController;
    [Authored] private IncubatorNestController _nest;
    [Authored] private EmbeddedPanelTitleController _title;
    [Authored] private CurrencyController _currencyController;

    private WorkbenchBuildingDialogContext? _wbContext;

    public override bool RequireWorkbenchUpdate => _wbContext?.Building is not null;

    private WorkbenchPart[] Parts => [_itemsGrid, _eggDescription, _buttonsPanelController, _nest];

    public string? GetSelectedRecipeId() => _itemsGrid.Selected?.Id;

    public void SetTutorialHighlightRecipe(string? recipeId, string? textTerm, TextPosition textPosition, string? speakerIcon) =>
        _itemsGrid.SetTutorialHighlightRecipe(recipeId, textTerm, textPosition, speakerIcon);

    public override void SelectDefaultControl() => _itemsGrid.FocusSelected();

    /// <summary>
    /// A context of another type stores null and returns false, which also clears whatever context
    /// was held before.
    /// </summary>
    protected override bool TrySetContext(DialogContext context) => (_wbContext = context as WorkbenchBuildingDialogContext) is not null;

    protected override DialogContext MakeDefaultContext() => new IncubatorDialogContext(Id, null, null);

    protected override void OnInit()
    {
        foreach (var part in Parts)
            part.Init(_manager);
        _title.Init(_manager);
        _currencyController.Init(_manager);
        Listen(_itemsGrid, nameof(_itemsGrid.OnSelected), SetRecipe);
    }

    protected override void OnDispose() => _currencyController.Dispose();

    protected override void OnShow()
    {
        // Needs both a building and an incubator as its workbench; without either, the dialog
        // hides itself before any part is bound.
        if (_wbContext is not { Building: { Workbench: IncubatorWorkbench incubator } building })
        {
            Hide();
            return;
        }

        var location = _wbContext.GetLocation(_manager);
        _currencyController.Show();
        _title.Show(location, building);
        foreach (var part in Parts)
            part.SetWorkbench(location, building);
        ListenWhileShown(incubator, nameof(incubator.OnEggOpened), HandleEggOpened);
        // Comes after the parts have their workbench, because the selection is passed on to the
        // description and the buttons. The recipe of the egg already inside is preferred; with no
        // such recipe, or an id that the references don't know, the grid's first is taken.
        _itemsGrid.Select(
            _manager.RunningWorld.References.Recipes.GetValueOrDefault(incubator.GetFirstItemRecipeId() ?? "") ?? _itemsGrid.First);
    }

    protected override void OnHide()
    {
        foreach (var part in Parts)
            part.Hide();
        _currencyController.Hide();
    }

    private void HandleEggOpened(PetEggDescription egg) =>
        _manager.RunningWorld.Player.Pets.PetIncubator.CallPetAddedFromIncubatorDialog(egg);

    private void SetRecipe(RecipeDescription recipe)
    {
        _eggDescription.SetRecipe(recipe);
        _buttonsPanelController.SetRecipe(recipe);
    }
}
