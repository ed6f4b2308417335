/*
 * Lists the egg recipes of all incubators and keeps track of the chosen one. OnInit gathers the
 * recipes once, and Refresh shows each in a cell against the present building, again whenever
 * storage or production changes. A cell's choice comes back through Select, which other code can
 * call too, and which passes it on by OnSelected.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Story;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Pets;

/// <summary>All the eggs that any incubator can hatch.</summary>
public sealed class EggItemsGridAdapter : WorkbenchPart
{
    [Authored] private SceneObject _itemsRoot;
    [Authored] private EggCellController _itemPrefab;

    private SelectableUiList<EggCellController, RecipeDescription> _cells = null!;
    private List<RecipeDescription> _items = [];

    public event Action<RecipeDescription>? OnSelected;

    [NotAuthored]
    public RecipeDescription? Selected { get; private set; }

    public RecipeDescription? First => _items.FirstOrDefault();

    /// <summary>
    /// The cells are redrawn before the event, so listeners find the selection already in place.
    /// Null clears the selection without raising OnSelected.
    /// </summary>
    public void Select(RecipeDescription? recipe)
    {
        Selected = recipe;
        Refresh();
        if (recipe is not null)
            OnSelected?.Invoke(recipe);
    }

    public void FocusSelected() => Stage.Ui.Select(_cells.FirstOrDefault(cell => cell.RecipeDescription == Selected)?.Owner);

    public void SetTutorialHighlightRecipe(string? recipeId, string? textTerm, TextPosition textPosition, string? speakerIcon)
    {
        // A null id matches no recipe and so turns the highlight off in each cell.
        foreach (var cell in _cells)
            cell.TutorialUiHighlight.SetEnabledWithText(
                cell.RecipeDescription.Id == recipeId, textTerm, textPosition, speakerIcon: speakerIcon);
    }

    protected override void OnInit()
    {
        // Incubators may share recipes, and Distinct leaves one cell for each. Recipes beyond the
        // present building stay in the list; their cells show them as locked or far.
        _items =
        [
            .. World.References.Workbenches.Values.OfType<IncubatorWorkbenchDescription>().SelectMany(static incubator => incubator.Recipes)
            .Distinct(),
        ];
        _cells = new(_itemPrefab, _itemsRoot, Manager);
        Listen(_cells, nameof(_cells.Selected), Select);
    }

    protected override void OnBind()
    {
        FollowStorage();
        FollowProduction();
    }

    protected override void Refresh()
    {
        // With no building bound the cells stay as they are.
        if (Building is { } building)
            _cells.Fill(_items, (cell, recipe) => cell.Show(building, recipe, recipe == Selected));
    }
}
