/*
 * Shows the technologies' recipes in a grid, with the details and the lock of the selected one
 * beside it. OnShow fills the grid, then settles on a selection. That choice, a click and an
 * outside call to SetCurrentRecipeId all lead to SetTechnology, which keeps the grid, the recipe
 * panel, the new mark and the lock in step. ShowUnlocked brings the title and the lock up to date
 * when the Log changes, without changing the selection.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Story;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Client.Home;

/// <summary>All that can be made and built, in the order in which the story brings it.</summary>
[TypeKey<DialogController>(TechnologyDialog.Id)]
public sealed class TechnologyDialog : DialogPanelController
{
    public const string Id = "technology";

    [Authored] private Text _title;
    [Authored] private RecipeGridAdapter _itemsGrid;
    [Authored] private RecipeController _recipeController;
    [Authored] private SceneObject _lockedInfoPanelGo;
    [Authored] private Text _lockedInfoText;
    [Authored] private StatsPanelHealthController _healthController;

    private World World => _manager.RunningWorld;

    private RecipesModel Known => World.Player.Recipes;

    /// <summary>A recipe without a technology changes nothing.</summary>
    public void SetCurrentRecipeId(string recipeId)
    {
        if (World.References.Technologies.TechnologyByRecipeId.GetValueOrDefault(recipeId) is { } technology)
            SetTechnology(technology);
    }

    public void SetTutorialHighlightRecipe(string? recipeId, string? textTerm, TextPosition textPosition) =>
        _itemsGrid.SetTutorialHighlightRecipe(recipeId, textTerm, textPosition, speakerIcon: null);

    public void ResetScroll() => _itemsGrid.BringIntoView(_itemsGrid.Recipes.FirstOrDefault()?.Id);

    public override void SelectDefaultControl()
    {
        // The usual default control is only the fallback, for when the selected tile can't take
        // the focus.
        if (!_itemsGrid.FocusSelected())
            base.SelectDefaultControl();
    }

    protected override void OnInit()
    {
        _recipeController.Init(_manager);
        Listen(_itemsGrid, nameof(_itemsGrid.OnSelected), (RecipeDescription recipe) => SetCurrentRecipeId(recipe.Id));
    }

    protected override void OnShow()
    {
        _healthController.Show(_manager);
        if (World.GlobalMap.HomeBuilder is { } home)
            _recipeController.OnShow(home);

        var visible = World.References.Technologies.SortedTechnologiesForDialog.Select(static technology => technology.Recipe)
            .Where(recipe => !Known.NeedLearnPreviousRecipe(recipe)).ToList();
        // The grid has to be filled before ShowUnlocked, which counts the grid's recipes and reads
        // its selection.
        _itemsGrid.Show(visible, Describe);
        ShowUnlocked();
        var log = World.BattlepassSystem.BattlepassStory.BattlepassModel;
        ListenWhileShown(log, nameof(log.OnChanged), ShowUnlocked);
        // An earlier selection is kept, otherwise the first recipe is taken. With nothing to list,
        // the recipe panel is left as it is.
        if ((_itemsGrid.Selected ?? visible.FirstOrDefault()) is not { } selected)
            return;
        SetCurrentRecipeId(selected.Id);
        _itemsGrid.BringIntoView(selected.Id);
    }

    protected override void OnHide()
    {
        _healthController.Hide();
        _itemsGrid.Hide();
        _recipeController.OnHide();
        World.Player.TechnologiesModel.ClearNotifications();
    }

    private void SetTechnology(TechnologyDescription technology)
    {
        // Comes before Select, so that a tile drawn by the selection no longer finds the recipe
        // new in Describe.
        World.Player.TechnologiesModel.ResetNew(technology.Id);
        _itemsGrid.Select(technology.Recipe);
        _recipeController.SetTechnology(technology);
        ShowLock(technology.Recipe);
    }

    /// <summary>Pages of the Log also turn while the window is open.</summary>
    private void ShowUnlocked()
    {
        var recipes = _itemsGrid.Recipes;
        // Counts against the listed recipes only: with 12 craftable out of 40 in the grid the
        // title ends in (12/40), and recipes that wait for a previous one aren't in the 40.
        _title.SetLocalizedText($"{"ui_technology_title".ToLocalized()} ({recipes.Count(Known.CanCraft)}/{recipes.Count})");
        _itemsGrid.Select(_itemsGrid.Selected);
        if (_itemsGrid.Selected is { } selected)
            ShowLock(selected);
    }

    private void ShowLock(RecipeDescription recipe)
    {
        _lockedInfoPanelGo.SetActive(!Known.CanCraft(recipe));
        _lockedInfoText.SetLocalizedText(recipe.LocalizeStatus(forCell: false, World));
    }

    private RecipeTileLook Describe(RecipeDescription recipe)
    {
        // Recipes enter this grid only as the Recipe of a technology, and the non-null assertion
        // rests on that. Availability here means unlocked: unlike in ResearchItemsController,
        // ingredients and workbenches play no part.
        var (technology, isUnlocked) = (recipe.Technology!, Known.CanCraft(recipe));
        return new(technology.Icon, technology.GetLocalizedNameWithWrapping(World), technology.ShowingTier, (Rarity)technology.Rarity)
        {
            Count = ResearchItemsController.CountResult(recipe, World),
            IsNew = World.Player.TechnologiesModel.IsRecipeNew(recipe.Id),
            IsAvailable = isUnlocked,
            IsTechnology = true,
            Lock = isUnlocked ? null : recipe.LocalizeStatus(forCell: true, World),
            ClickSound = UiSounds.InventoryCellSelect,
        };
    }
}
