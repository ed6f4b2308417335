/*
 * Runs the crafting window, either bound to one workbench or free for crafting by hand. OnShow
 * reads the context, binds the parts to the location and workbench, and selects the first visible
 * recipe. From then on SetRecipe is the one path by which a selection reaches the panels, whether
 * it comes from the list, from outside or from letting go of it. The buttons panel reports back
 * through events, which open a workbench or start the craft animation. OnHide stops the routines
 * and unbinds the parts.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Home;

/// <summary>Recipes on the left, the selected one in the middle, and on the right what the workbench is doing, if the window is open at one.</summary>
[TypeKey<DialogController>(CraftDialog.Id)]
public sealed class CraftDialog : DialogPanelController
{
    public const string Id = "craft";

    /// <summary>Seconds after a craft by hand until the next one can begin.</summary>
    private const float CraftAnimationHammersTimeStamp = 1.2571429f;

    /// <summary>Seconds that the blows and the words take at their speed.</summary>
    private const float CraftAnimationDurationActual = 2;

    /// <summary>
    /// Playback factor of the animator. At this speed 1.2571429 seconds cover 2.2 seconds of
    /// animation, and 2 seconds cover 3.5, so the times above must change along with it.
    /// </summary>
    private const float CraftAnimationSpeed = 1.75f;

    [Authored] private ResearchItemsController _researchItemsController;
    [Authored] private RecipeController _recipeController;
    [Authored] private DescriptionButtonsPanelController _buttonsPanelController;
    [Authored] private WorkbenchPanelsController _workbenchPanelsController;
    [Authored] private AutoRepeatPanelController _autoRepeatPanelController;
    [Authored] private WorkbenchStopReasonController _stopReasonController;
    [Authored] private OpenAugmentationsButtonController _openAugmentationsButton;
    [Authored] private FieldsCountInfoController _fieldsCountInfoController;
    [Authored] private UpgradeBuildingButtonController _upgradeFurnitureButtonController;
    [Authored] private CurrencyController _currencyController;
    [Authored] private SceneObject _workbenchRoot;
    [Authored] private Image _workbenchIcon;
    [Authored] private SceneObject _handTip;
    [Authored] private Text _aboutWorkbench;
    [Authored] private SceneObject _warningBox;
    [Authored] private Animator _craftAnimator;
    [Authored] private Text _craftCompleteText;
    [Authored] private Image _craftedIcon;

    /// <summary>
    /// Null when the window was opened with a plain CraftDialogContext.
    /// </summary>
    private WorkbenchCraftDialogContext? _wbContext;
    private LocationModel _location = null!;
    private WorkbenchBuildingModel? _wbBuilding;
    /// <summary>
    /// Animations not yet run to their end. They can overlap, so the last one resets the speed.
    /// </summary>
    private int _amountOfStartedAnimations;

    public override bool RequireWorkbenchUpdate => _wbBuilding is not null;

    private World World => _manager.RunningWorld;

    /// <summary>
    /// The parts that share the same cycle of Init, SetWorkbench and Hide. The recipe, upgrade and
    /// currency controllers have calls of their own and are handled apart. A new part belongs here,
    /// or it is never bound.
    /// </summary>
    private WorkbenchPart[] Parts =>
    [
        _researchItemsController, _buttonsPanelController, _workbenchPanelsController, _autoRepeatPanelController, _stopReasonController,
        _openAugmentationsButton, _fieldsCountInfoController,
    ];

    /// <summary>Null unless the window is open at one.</summary>
    public WorkbenchBuildingModel? GetCurrentWorkbench() => _wbBuilding;

    public string? GetCurrentRecipeId() => _researchItemsController.SelectedRecipe?.Id;

    /// <summary>
    /// Null or an empty id clears the selection; any other must be the id of a known recipe.
    /// </summary>
    public void SetCurrentRecipeId(string? recipeId)
    {
        var recipe = string.IsNullOrEmpty(recipeId) ? null : World.References.Recipes[recipeId];
        SetRecipe(recipe);
        _researchItemsController.SetScrollPosition(recipe);
        // The key that confirms means this one from now on.
        _researchItemsController.UpdateGamepadSelection();
    }

    public void SetTutorialHighlightRecipe(string? recipeId, string? textId, string? speakerIcon) =>
        _researchItemsController.SetTutorialHighlightRecipe(recipeId, textId, speakerIcon);

    public override void SelectDefaultControl()
    {
        // The base picks a control only when the recipe list has nothing to select.
        if (!_researchItemsController.UpdateGamepadSelection())
            base.SelectDefaultControl();
    }

    protected override bool TrySetContext(DialogContext context)
    {
        // Assigned even when it gives null, so that a workbench from an earlier opening doesn't
        // linger.
        _wbContext = context as WorkbenchCraftDialogContext;
        return context is WorkbenchCraftDialogContext or CraftDialogContext;
    }

    protected override DialogContext MakeDefaultContext() => new CraftDialogContext();

    protected override void OnInit()
    {
        foreach (var part in Parts)
            part.Init(_manager);
        _recipeController.Init(_manager);
        _upgradeFurnitureButtonController.Init(_manager);
        Listen(_researchItemsController, nameof(ResearchItemsController.OnRecipeSelected), SetRecipe);
        Listen(_buttonsPanelController, nameof(DescriptionButtonsPanelController.OnWorkbenchSelected), OnWorkbenchSelected);
        Listen(_buttonsPanelController, nameof(_buttonsPanelController.OnAnimateCraft), (string name) => { Run(AnimateCraft(name)); });
        // Inactive controls are included because parts of the window may be hidden at this moment
        // and shown later.
        foreach (var control in Owner.Down<SelectionHandler>(inactive: true))
            Listen(control, nameof(SelectionHandler.OnSelected), OnCraftQueueSelected);
    }

    protected override void OnShow()
    {
        // The context may be null here; GetLocation still has to give a location.
        _location = _wbContext.GetLocation(_manager);
        _wbBuilding = _wbContext?.Building;
        _workbenchRoot.SetActive(_wbBuilding is not null);
        _handTip.SetActive(_wbBuilding is null);
        _workbenchIcon.ShowSprite(_wbBuilding?.Description.View.Sprite);
        _currencyController.Init(_manager);
        _currencyController.Show();
        _recipeController.OnShow(_location.Builder);
        // Hiding the window can cut AnimateCraft short, leaving the icon half transparent, the
        // animator visible and fast, and the count above zero. These lines undo that.
        _recipeController.Icon.SetAlpha(1);
        _craftAnimator.Owner.SetActive(false);
        (_craftAnimator.Speed, _amountOfStartedAnimations) = (1, 0);
        _upgradeFurnitureButtonController.SetBuilding(_location, _wbBuilding);
        // The parts need their workbench before a recipe is chosen at the end of this method,
        // since SetRecipe makes them draw for it.
        foreach (var part in Parts)
            part.SetWorkbench(_location, _wbBuilding);

        ListenWhileShown(_wbBuilding?.Workbench, nameof(BaseWorkbench.StopReasonChanged), (BaseWorkbench _) => UpdateWarningBox());
        // The event only tells of later changes, so the present state is read once.
        UpdateWarningBox();
        // With no visible recipe this passes null, and the text about the workbench shows instead.
        SetCurrentRecipeId(_researchItemsController.GetFirstVisible()?.Id);
    }

    protected override void OnHide()
    {
        // Routines stop first, so that AnimateCraft can't wake up and touch panels that are
        // already hidden.
        StopAll();
        foreach (var part in Parts)
            part.Hide();
        _recipeController.OnHide();
        // Pairs with the Init in OnShow: this controller lives for one showing, not for the life
        // of the window.
        _currencyController.Dispose();
        // Also turns RequireWorkbenchUpdate off and makes GetCurrentWorkbench return null while
        // the window is closed.
        _wbBuilding = null;
    }

    /// <summary>
    /// Passes one selection to all that depend on it; null means none. Calling a single panel
    /// instead would leave the others on the previous recipe.
    /// </summary>
    private void SetRecipe(RecipeDescription? recipe)
    {
        _recipeController.Owner.SetActive(recipe is not null);
        _aboutWorkbench.ShowText(recipe is null ? _wbBuilding?.Description.View.Description.ToLocalized() : null);
        // With a recipe, this is the open workbench or else the location's highest tier that makes
        // it, which may be none.
        _recipeController.SetWorkbench(recipe is null ? _wbBuilding : CraftRules.FindWorkbench(recipe, _location, _wbBuilding));
        _recipeController.SetRecipe(recipe, isWorkbenchMode: _wbBuilding is { Workbench.HideSourceWorkbenchInRecipeDescription: true });
        _buttonsPanelController.SetRecipe(recipe);
        _researchItemsController.SetCurrentRecipe(recipe);
        _workbenchPanelsController.SetRecipe(recipe);
        _autoRepeatPanelController.SetRecipe(recipe);
    }

    /// <summary>
    /// Whoever goes on to the workbench with keys or a gamepad lets go of the recipe, so that the main button means the workbench. A click
    /// there leaves it.
    /// </summary>
    private void OnCraftQueueSelected()
    {
        if (!_manager.GamepadManager.GamepadNavigation.IsMoving)
            return;
        _manager.SoundManager.PlayClickSound();
        SetRecipe(null);
    }

    private void UpdateWarningBox() => _warningBox.SetActive(_wbBuilding is { Workbench.StopReason: WorkbenchStopReason.NoElectricity });

    private void OnWorkbenchSelected(string workbenchType)
    {
        // Fields go to an overview of their own. Others open at the best workbench for the
        // selected recipe; null is passed as the bound one so that the search really looks through
        // the location.
        if (workbenchType == FieldsHelper.FieldBuildingSubType)
            _manager.DialogsManager.ShowFullscreenDialog(new WorkbenchesDialogContext(isFields: true));
        else if (_researchItemsController.SelectedRecipe is { } recipe)
            _manager.OpenWorkbench(CraftRules.FindWorkbench(recipe, _location, null), _location);
    }

    /// <summary>
    /// Plays the craft animation and blocks the craft button for its first part. The icon comes
    /// back and the button is freed at 1.2571429 seconds; the rest runs on while the next craft may
    /// begin.
    /// </summary>
    private IEnumerator AnimateCraft(string recipeName)
    {
        _recipeController.Icon.SetAlpha(0.5f);
        _buttonsPanelController.SetBlockedByCraftingAnimation(true);
        _craftCompleteText.SetLocalizedText("craft_dialog_item_added".ToLocalized(recipeName.ToLocalized()));
        // Taken at the start, so that choosing another recipe meanwhile doesn't change what is
        // shown as made.
        _craftedIcon.Sprite = _recipeController.Icon.Sprite;
        _craftAnimator.Owner.SetActive(true);
        _craftAnimator.SetTrigger("craft");
        _craftAnimator.Speed = CraftAnimationSpeed;
        _amountOfStartedAnimations++;
        yield return Wait.Seconds(CraftAnimationHammersTimeStamp);
        _recipeController.Icon.SetAlpha(1);
        _buttonsPanelController.SetBlockedByCraftingAnimation(false);
        // The remainder, 2 - 1.2571429 = 0.7428571 seconds.
        yield return Wait.Seconds(CraftAnimationDurationActual - CraftAnimationHammersTimeStamp);
        // If a second craft starts at 1.3 seconds, the first ends at 2 and lowers the count from 2
        // to 1, leaving the speed alone. The second ends at 3.3, reaches 0 and resets it.
        if (--_amountOfStartedAnimations == 0)
            _craftAnimator.Speed = 1;
    }
}
