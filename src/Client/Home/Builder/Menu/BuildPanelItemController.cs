/*
 * Fills one card of the build menu and passes on its clicks. Init binds the card to a building and
 * sets what belongs to the building itself: pictures, background, tooltips and the click.
 * UpdateState draws what depends on the player and the base, so it needs Init first and a new call
 * whenever either has changed. The price slots draw themselves and hand back whether everything
 * can be paid, which then decides the marker and the tint.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Places;
using Murvel.Client.Story;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>The card of a building: its picture, how many more may be built, and its price against what the base holds.</summary>
public sealed class BuildPanelItemController : BattleHudPart
{
    [Authored] private Button _button;
    [Authored] private UiAnimator _animator;
    [Authored] private Text _header;
    [Authored] private Image _headerIcon;
    [Authored] private Image _backgroundMain;
    [Authored] private Image _icon;
    [Authored] private SceneObject _counterPanel;
    [Authored] private Text _buildingCounter;
    [Authored] private Text _unlockLevel;
    [Authored] private SceneObject _newBadge;

    [Authored] private BuildPanelItemPriceController[] _priceItems = [];

    /// <summary>Of the whole card, for a mouse that rests, and of its question mark, for a click.</summary>
    [Authored] private BuildPanelTooltipInfo[] _tooltips = [];
    [Authored] private SceneObject _availablePanel;
    [Authored] private SceneObject _unavailablePanel;
    [Authored] private SceneObject _enoughResourcesMarker;
    [Authored] private Color _lockedTint;

    /// <summary>Of the picture of what the base can't pay for yet.</summary>
    [Authored] private Color _shortTint;

    public event Action<BuildPanelItemController>? OnClick;

    [Authored] public TutorialUiHighlight TutorialUiHighlight { get; private set; }

    [NotAuthored]
    public BuildingDescription BuildingDescription { get; private set; } = null!;

    /// <summary>
    /// Needs a building with a recipe. BuildingAvailability.Catalogue lists no others, so a
    /// building taken from there fits.
    /// </summary>
    private RecipeDescription Recipe => BuildingDescription.BuildRecipe!;

    public void Init(GameManager manager, BattleController battle, BuildingDescription building)
    {
        Init(manager, battle);
        BuildingDescription = building;
        _icon.ShowSprite(building.View.Sprite);
        _headerIcon.ShowSprite(building.WorkbenchTypeIcon);
        var color = building.BuilderMenuBackgroundColor;
        _backgroundMain.SetColorWithSaveAlpha(new Color(color.X, color.Y, color.Z));
        Array.ForEach(_tooltips, tooltip => tooltip.Setup(building, battle));
        Listen(_button, nameof(Button.Clicked), () => OnClick?.Invoke(this));
    }

    public void SetSelection(bool isSelect) => _animator.SetBool("Chosen", isSelect);

    /// <summary>
    /// Asked anew at each read, so it can differ from what the last UpdateState drew.
    /// </summary>
    public bool IsLocked => !Player.Recipes.CanCraft(Recipe);

    public void UpdateState(bool isNew)
    {
        var canBuild = !IsLocked;
        // Does two things at once: it draws the slots and tells whether the storages cover every
        // ingredient, including those for which there is no slot.
        var hasEnough = BuildPanelItemPriceController.ShowAll(_priceItems, Recipe, Battle);
        _enoughResourcesMarker.SetActive(hasEnough);
        _unlockLevel.SetLocalizedText("ui_hud_hint_collection_required_player_level".ToLocalized(Recipe.RequiredMinBpLevel));
        _availablePanel.SetActive(canBuild);
        _unavailablePanel.SetActive(!canBuild);
        // The lock comes first: a locked card gets the locked tint even if the base could pay for
        // it. Only an unlocked one tells enough from short.
        _icon.Color = !canBuild ? _lockedTint : hasEnough ? Color.White : _shortTint;
        _newBadge.SetActive(isNew);
        UpdateBuildingAmount(
            BuildingAvailability.GetDisplayBuiltCount(BuildingDescription, Battle.Location),
            Battle.Location.Builder.GetMaxBuildingsCount(BuildingDescription));
    }

    private void UpdateBuildingAmount(int amount, int maxAmount)
    {
        var name = BuildingDescription.View.Name.ToLocalized("");
        var showsAmount = maxAmount > 1 && BuildingDescription.ShowAmount;
        _header.SetLocalizedText(showsAmount ? "brk_building_limit_format".ToLocalized(name, amount, maxAmount) : name);
        // The badge shows what is left, and only from two upwards. With 3 of 5 built it reads 2;
        // with 4 of 5 the panel is hidden, though the number is still written.
        _counterPanel.SetActive(maxAmount - amount >= 2);
        _buildingCounter.ShowNumber(maxAmount - amount, "×");
    }
}
