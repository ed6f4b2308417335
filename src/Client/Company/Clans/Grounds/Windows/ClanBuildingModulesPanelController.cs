/*
 * Shows a clan building's picture, description and bonuses together with a list of its modules.
 * OnInit builds the list once; each OnShow fills in the building that Show has just stored,
 * listens for modules being added or removed, and fills the list. A click on a module opens its
 * own window with the same location, building and distance flag.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>The building itself and its modules; of a site, those that the finished building will have.</summary>
public sealed class ClanBuildingModulesPanelController : ClanBuildingPanelController
{
    [Authored] private ClanBuildingInfoPanelModuleController _modulePrefab;
    [Authored] private SceneObject _modulesRoot;
    [Authored] private Text _description;
    [Authored] private SceneObject _tooFarRoot;
    [Authored] private SceneObject _notEnoughElectricityRoot;
    [Authored] private Image _buildingIcon;
    [Authored] private BuildingActiveBonusTakeButtonController _takeButton;
    [Authored] private BonusDescriptionsListController _bonusDescriptions;

    private SelectableUiList<ClanBuildingInfoPanelModuleController, BuildingModuleModel> _modules = null!;

    public override ClanBuildingPanelType PanelType => ClanBuildingPanelType.Modules;

    protected override void OnInit()
    {
        _modules = new(_modulePrefab, _modulesRoot, Manager);
        // Subscribed once, before any building is known: Location, Building and IsTooFar are read
        // only on the click, when Show has set them.
        _modules.Selected += module => Manager.DialogsManager.ShowFullscreenDialog(
            new BuildingModuleDialogPanelContext(module, Location, Building, IsTooFar));
        _takeButton.Init(Manager);
        _bonusDescriptions.Init(Manager);
    }

    protected override void OnShow()
    {
        _description.SetTerm(Building.Description.View.Description);
        // CanUse is false both when the window came from a list and when the player is not near
        // the location, so either brings up the notice.
        _tooFarRoot.SetActive(!CanUse);
        _notEnoughElectricityRoot.SetActive(!Building.HasEnoughElectricity);
        _buildingIcon.SetSprite(Building.Description.View.Sprite);
        _bonusDescriptions.Setup(Building, isUpgrade: false, isDefence: false);
        ListenWhileShown(Building, nameof(Building.ModuleAdded), (ClanBuildingModel _, string _, bool _) => UpdateModules());
        ListenWhileShown(Building, nameof(Building.ModuleRemoved), (ClanBuildingModel _, string _) => UpdateModules());
        // The events tell only of later changes, so the first fill has to be made here.
        UpdateModules();
    }

    protected override void OnHide() => _takeButton.Hide();

    private void UpdateModules()
    {
        _modules.Fill(ClanModules.ListOf(Building, World.References), (view, slot) => view.Setup(Building, slot.Module, slot.Description));
        // Takes the first module with an active bonus, or null if there is none. It is chosen anew
        // after each change, since the module that held the bonus may be the one removed.
        _takeButton.Show(Building, Building.Modules.Values.FirstOrDefault(static module => module.ActiveBonus is not null), CanUse);
    }
}
