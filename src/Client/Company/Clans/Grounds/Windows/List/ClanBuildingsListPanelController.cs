/*
 * Shows one place of the clan base in the building list, either with the building that stands
 * there or with the price of a new one. Show looks the building up by kind and number, then sets
 * the pictures, texts, recipe, modules and buttons from it. Modules are updated by the building's
 * events; the rest stays as it was until the next Show. A click opens the dialog of a standing
 * building or of a module, or raises Selected so that the list can start placing. Init must come
 * first, as it makes the lists that Show fills.
 */
using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Company;

/// <summary>One place for a building of the clan base: what stands there, or what it takes to build it.</summary>
public sealed class ClanBuildingsListPanelController : ControllerBase, ISelectableUiElement<ClanBuildingDescription>
{
    private const float AbsentAlpha = 0.5f;

    [Authored] private Button _selectButton;
    [Authored] private Button _buildButton;
    [Authored] private Button _viewButton;
    [Authored] private Text _nameLabel;
    [Authored] private Text _stateLabel;
    [Authored] private Image _icon;
    [Authored] private SceneObject _activeBackground;
    [Authored] private SceneObject _inactiveBackground;
    [Authored] private SceneObject _noElectricityRoot;

    /// <summary>Has the key that does the same as a click on the row.</summary>
    [Authored] private SceneObject _opener;
    [Authored] private ClanBuildingsListPanelIngredientController _ingredientPrefab;
    [Authored] private SceneObject _recipeRoot;
    [Authored] private ClanBuildingsListPanelModuleController _modulePrefab;
    [Authored] private SceneObject _modulesRoot;

    private InstantiableUiList<ClanBuildingsListPanelIngredientController> _recipe = null!;
    private SelectableUiList<ClanBuildingsListPanelModuleController, BuildingModuleModel> _modules = null!;
    private GameManager _manager = null!;
    private LocationModel _location = null!;
    /// <summary>
    /// Null while the place is empty, which is what tells the two looks of the row apart.
    /// </summary>
    private ClanBuildingModel? _building;
    private string _subType = "";

    /// <summary>The leader wants to place this building.</summary>
    public event Action<ClanBuildingDescription>? Selected;

    private World World => _manager.RunningWorld;

    /// <summary>
    /// Runs anew on each use and follows the current _subType.
    /// </summary>
    private IEnumerable<ClanBuildingDescription> Tiers =>
        World.References.Buildings.Values.OfType<ClanBuildingDescription>().Where(building => building.SubType == _subType);

    public void Init(GameManager manager)
    {
        _manager = manager;
        _recipe = new(_ingredientPrefab, _recipeRoot, manager);
        _modules = new(_modulePrefab, _modulesRoot, manager);
        _modules.Selected += OnModuleClick;
        Listen(_selectButton, nameof(Button.Clicked), OnSelectClick);
        Listen(_viewButton, nameof(Button.Clicked), OnSelectClick);
        Listen(_buildButton, nameof(Button.Clicked), OnBuildClick);
    }

    /// <param name="sameTypeNumber">Counts the places for buildings of one kind from 0.</param>
    public void Show(LocationModel location, string subType, int sameTypeNumber)
    {
        // A row is used again for other places, so listening to the former building ends first.
        Hide();
        (_location, _subType) = (location, subType);
        // A building of another class counts as none here, just like an empty place.
        _building = location.Buildings.GetBuildingBySubType(subType, sameTypeNumber) as ClanBuildingModel;
        // An empty place is described by the lowest tier of its kind, so the kind must have at
        // least one description.
        var description = _building?.Description ?? Tiers.MinBy(static building => building.Tier)!;
        _icon.SetSprite(description.View.Sprite);
        _icon.SetAlpha(_building is null ? AbsentAlpha : 1);
        _activeBackground.SetActive(_building is not null);
        _inactiveBackground.SetActive(_building is null);
        _viewButton.Owner.SetActive(_building is not null);
        _nameLabel.SetLocalizedText(description.GetName());
        // Tier 0 is the site itself, shown as being built; a building of tier 2 shows level 2.
        _stateLabel.SetLocalizedText(
            _building is null ? "ui_clan_not_built".ToLocalized()
            : description.Tier == 0 ? "ui_clan_is_building".ToLocalized()
            : "ui_workbench_level".ToLocalized(description.Tier));
        _noElectricityRoot.SetActive(_building is { HasEnoughElectricity: false });
        // A standing building has no price here. The list is filled with nothing then, which
        // clears the ingredients of the place shown before.
        IEnumerable<KeyValuePair<string, int>>? price = _building is null ? description.BuildRecipe?.Ingredients : null;
        _recipe.Fill(price ?? [], static (cell, item) => cell.Setup(item.Key, item.Value));
        ListenWhileShown(_building, nameof(ClanBuildingModel.ModuleAdded), (ClanBuildingModel _, string _, bool _) => UpdateModules());
        ListenWhileShown(_building, nameof(ClanBuildingModel.ModuleRemoved), (ClanBuildingModel _, string _) => UpdateModules());
        UpdateModules();
        UpdateBuildButton(description);
        // Must come after UpdateBuildButton, whose result it reads. The key is offered if a click
        // on the row could do something: open a finished, unbroken building, or build.
        _opener.SetActive(_building is { IsBroken: false } building && !building.IsUnderConstruction() || _buildButton.Owner.ActiveSelf);
    }

    public void Hide() => EndListeningWhileShown();

    private void UpdateModules() => _modules.Fill(
        _building is null ? [] : ClanModules.ListOf(_building, World.References),
        (view, slot) => view.Setup(_building!, slot.Module, slot.Description));

    /// <summary>
    /// Needs an empty place, a leader (or the development setting), a player near the location on
    /// the map, and a price check that ends in Ok. One that fails hides the button. As this runs
    /// from Show, walking nearer doesn't bring it up by itself.
    /// </summary>
    private void UpdateBuildButton(ClanBuildingDescription description) => _buildButton.Owner.SetActive(
        _building is null
        && (_manager.RunningPlayer.Clan.PlayerRole == ClanRole.Leader || _manager.Settings.Development.TestBuilderOnAnyLocation)
        && World.GlobalMapMovement.IsNear(_location.GlobalMapLocationId)
        && _location.Builder.CheckBuildBuildingPrice(description) == CheckBuilding.Ok);

    private void OnSelectClick()
    {
        // The same test as for _opener in Show; the two have to stay in step.
        if (_building is { IsBroken: false } building && !building.IsUnderConstruction())
            _manager.DialogsManager.ShowFullscreenDialog(new ClanBuildingDialogPanelContext(_location, building, isTooFar: true));
        else if (_manager.GamepadManager.IsGamepadConnected && _buildButton.Owner.ActiveSelf)
            OnBuildClick();
    }

    private void OnModuleClick(BuildingModuleModel module) => _manager.DialogsManager.ShowFullscreenDialog(
        new BuildingModuleDialogPanelContext(module, _location, _building, isTooFar: true));

    /// <summary>
    /// The price shown is that of the lowest tier, but what is placed is the description of tier 0.
    /// A kind without one gives the click sound and nothing more.
    /// </summary>
    private void OnBuildClick()
    {
        _manager.SoundManager.PlayClickSound();
        if (_building is null && Tiers.FirstOrDefault(static building => building.Tier == 0) is { } site)
            Selected?.Invoke(site);
    }
}
