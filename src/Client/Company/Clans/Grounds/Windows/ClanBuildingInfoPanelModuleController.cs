/*
 * Fills one row of a module list and reports a click on it to whoever listens to Selected. Init
 * wires the button once, while Setup stores the module that the click handler reads, so the same
 * row can be filled again with another module without new wiring.
 */
using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>A module in the list of its building, and the way to its own window.</summary>
public sealed class ClanBuildingInfoPanelModuleController : ControllerBase, ISelectableUiElement<BuildingModuleModel>
{
    [Authored] private Button _button;
    [Authored] private Image _icon;
    [Authored] private Text _nameLabel;
    [Authored] private Text _levelLabel;
    [Authored] private SceneObject _notEnoughElectricity;
    [Authored] private BonusDescriptionsListController _bonusDescriptions;

    private BuildingModuleModel? _module;

    public event Action<BuildingModuleModel>? Selected;

    public void Init(GameManager manager)
    {
        _bonusDescriptions.Init(manager);
        Listen(_button, nameof(Button.Clicked), () =>
        {
            // Reads the field at the moment of the click, so it reports the module of the latest
            // Setup.
            if (_module is not null)
                Selected?.Invoke(_module);
        });
    }

    /// <param name="module">None for one that is only promised.</param>
    public void Setup(BuildingModel building, BuildingModuleModel? module, BuildingModuleDescription description)
    {
        _module = module;
        _button.Interactable = module is not null;
        _icon.SetSprite(description.Icon);
        _nameLabel.SetTerm(description.Name);
        // Text and level need a real module above tier 0: a promised module has a description of
        // tier 1, yet shows no level.
        _levelLabel.ShowText(module is not null && description.Tier > 0 ? "ui_workbench_lvl".ToLocalized(description.Tier) : null);
        // Electricity belongs to the building as a whole, so when it runs short each built module
        // in the list shows the warning.
        _notEnoughElectricity.SetActive(module is not null && description.Tier > 0 && !building.HasEnoughElectricity);
        _bonusDescriptions.Setup(description);
    }
}
