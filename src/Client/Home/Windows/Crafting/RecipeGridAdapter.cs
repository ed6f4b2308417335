using Murvel.Client.Interface;
using Murvel.Client.Story;
using Murvel.Model.Home;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>A grid of recipes, of which one is selected. Only the tiles in sight exist.</summary>
public sealed class RecipeGridAdapter : RecyclingGrid<RecipeTileHolder>
{
    /// <summary>Seconds.</summary>
    private const float ScrollTime = 0.1f;

    private List<RecipeDescription> _recipes = [];
    private Func<RecipeDescription, RecipeTileLook>? _describe;
    private (string? RecipeId, string? Term, TextPosition Position, string? SpeakerIcon) _highlight;

    /// <summary>The player has chosen a tile.</summary>
    public event Action<RecipeDescription>? OnSelected;

    [NotAuthored]
    public RecipeDescription? Selected { get; private set; }

    public IReadOnlyList<RecipeDescription> Recipes => _recipes;

    public void Show(IEnumerable<RecipeDescription> recipes, Func<RecipeDescription, RecipeTileLook> describe)
    {
        (_recipes, _describe) = ([.. recipes], describe);
        ResetItems(_recipes.Count);
    }

    public void Hide()
    {
        (_recipes, _highlight) = ([], default);
        ResetItems(0);
    }

    /// <summary>Raises no event.</summary>
    public void Select(RecipeDescription? recipe)
    {
        Selected = recipe;
        Refresh();
    }

    /// <param name="recipeId">One that isn't listed changes nothing.</param>
    /// <param name="place">In the view: 0 for its start, 1 for its end.</param>
    public void BringIntoView(string? recipeId, float place = 0.5f)
    {
        if (_recipes.FindIndex(recipe => recipe.Id == recipeId) is not (>= 0 and var index))
            return;

        // A window that has just opened doesn't know its size yet.
        Stage.Ui.RebuildAll();
        ScrollTo(index, place, place);
    }

    /// <summary>Gives the focus to the selected tile; false if that isn't in sight.</summary>
    public bool FocusSelected()
    {
        var holder = Selected is null ? null : HolderOf(_recipes.IndexOf(Selected));
        if (holder is not null)
            Stage.Ui.Select(holder.Root.Owner);
        return holder is not null;
    }

    /// <param name="recipeId">Null points at nothing.</param>
    public void SetTutorialHighlightRecipe(string? recipeId, string? term, TextPosition position, string? speakerIcon)
    {
        // Below the first line there is room for the words.
        if (recipeId != _highlight.RecipeId && _recipes.FindIndex(recipe => recipe.Id == recipeId) is >= 0 and var index)
            BringIntoView(_recipes[Math.Max(0, index - Columns)].Id, place: 0);
        _highlight = (recipeId, term, position, speakerIcon);
        Refresh();
    }

    protected override RecipeTileHolder CreateViewsHolder(int itemIndex)
    {
        var holder = base.CreateViewsHolder(itemIndex);
        holder.Item.OnSelected += recipe =>
        {
            if (GamepadManager.Instance is { GamepadNavigation.IsMoving: true })
                SmoothScrollTo(holder.ItemIndex, ScrollTime, 0.5f, 0.5f);
            OnSelected?.Invoke(recipe);
        };
        return holder;
    }

    protected override void UpdateCellViewsHolder(RecipeTileHolder holder)
    {
        var recipe = _recipes[holder.ItemIndex];
        holder.Item.Show(recipe, _describe!(recipe), recipe == Selected);
        holder.Item.TutorialUiHighlight.SetEnabledWithText(
            recipe.Id == _highlight.RecipeId, _highlight.Term, _highlight.Position, forceTop: true, _highlight.SpeakerIcon);
    }

    protected override void OnBeforeRecycleOrDisableCellViewsHolder(RecipeTileHolder holder, int newIndex) =>
        holder.Item.TutorialUiHighlight.SetEnabledWithText(false, null);
}

public sealed class RecipeTileHolder : ViewsHolder
{
    public RecipeTile Item => field ??= Root.Owner.Get<RecipeTile>()!;
}
