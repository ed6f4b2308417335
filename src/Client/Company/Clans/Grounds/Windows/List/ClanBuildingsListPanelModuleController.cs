/*
 * Shows one module slot of a building and reports a click on it. Init wires the button once, and
 * Setup can then give the view another module any number of times. The view doesn't listen to the
 * building, so a change in electricity shows after the next Setup.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>A module of a building in the list; grey while the building lacks the electricity for it.</summary>
public sealed class ClanBuildingsListPanelModuleController : ControllerBase, ISelectableUiElement<BuildingModuleModel>, ITooltipInfoProvider
{
    [Authored] private Button _button;
    [Authored] private Image _icon;
    [Authored] private Text _levelLabel;
    [Authored] private SceneObject _activeBackground;
    [Authored] private SceneObject _inactiveBackground;
    [Authored] private SceneObject _disabledIcon;
    [Authored] private Color _activeColor = Color.White;
    [Authored] private Color _inactiveColor = Color.White.WithAlpha(0.4f);

    private GameManager _manager = null!;
    /// <summary>
    /// Null for a module that isn't there yet; the description is set all the same.
    /// </summary>
    private BuildingModuleModel? _module;
    private BuildingModuleDescription? _description;

    public event Action<BuildingModuleModel>? Selected;

    public void Init(GameManager manager)
    {
        _manager = manager;
        // The handler reads _module at the time of the click, so a view that is used again reports
        // its current module. A promised module has nothing to open, and its click is ignored.
        Listen(_button, nameof(Button.Clicked), () =>
        {
            if (_module is not null)
                Selected?.Invoke(_module);
        });
    }

    /// <param name="module">None for one that is only promised.</param>
    public void Setup(BuildingModel building, BuildingModuleModel? module, BuildingModuleDescription description)
    {
        (_module, _description) = (module, description);
        // Three things must meet: the module exists, it has an active bonus, and the building
        // lacks electricity. A promised module, or one without such a bonus, keeps the active look
        // even without power.
        var isOff = module?.ActiveBonus is not null && !building.HasEnoughElectricity;
        _icon.SetSprite(description.Icon);
        _icon.Color = isOff ? _inactiveColor : _activeColor;
        _activeBackground.SetActive(!isOff);
        _inactiveBackground.SetActive(isOff);
        _disabledIcon.SetActive(isOff);
        // The level comes from the description, but is shown for an existing module only.
        _levelLabel.ShowText(module is null ? null : "ui_workbench_lvl".ToLocalized(description.Tier));
    }

    public ITooltipModel? GetTooltipModel() =>
        _description is null ? null : TooltipModel.BuildFromText("", _description.Name.ToLocalized(), _manager.RunningWorld);
}
