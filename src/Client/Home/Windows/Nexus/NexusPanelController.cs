/*
 * Shows the nexus's level in the title and swaps the upgrade content for a panel of its own at the
 * highest level. Init must run before Show, because Show reads the tree through the manager and
 * the progress bar builds its item list from it. Show hands the tree and the building's collection
 * on to that bar, and Hide stops it again.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>The level of the nexus, and the way to the next one.</summary>
public sealed class NexusPanelController : ControllerBase
{
    [Authored] private NexusPanelProgressBarController _progressBarController;
    [Authored] private SceneObject _upgradesContent;
    [Authored] private SceneObject _maxLevelPanel;
    [Authored] private Text _maxLevelText;
    [Authored] private Text _buildingTitle;

    private GameManager _manager = null!;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _progressBarController.Init(manager);
    }

    public void Show(BuildingModel building)
    {
        var tree = _manager.RunningWorld.NexusTree;
        var level = tree.CurrentLevel;
        _upgradesContent.SetActive(!tree.IsMaxLevel);
        _maxLevelPanel.SetActive(tree.IsMaxLevel);
        _maxLevelText.SetLocalizedText("ui_workbench_max_level_tier".ToLocalized(level.LevelStr));
        _buildingTitle.SetLocalizedText(
            "ui_header_workbench_lvl".ToLocalized(building.Description.View.Name.ToLocalized(), level.LevelStr));
        // The bar looks up the item after the current level, and at the highest level there is
        // none.
        if (!tree.IsMaxLevel)
            _progressBarController.Show(tree, building.Collection);
    }

    public void Hide() => _progressBarController.Hide();
}
