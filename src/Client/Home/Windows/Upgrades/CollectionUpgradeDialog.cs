using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Home;

/// <summary>The collection of a building that is in use, as a tab of its own window.</summary>
[TypeKey<DialogController>(CollectionUpgradeDialog.Id)]
public class CollectionUpgradeDialog : CollectionDialog
{
    public new const string Id = "collection_upgrade";

    [Authored] private CollectionUpgradeInfoController _upgradeInfoController;
    [Authored] private BonusDescriptionsListController _upgradeInfo;

    /// <summary>In place of the next tier, when there is none.</summary>
    [Authored] private SceneObject _topTier;
    [Authored] private Image _topTierIcon;
    [Authored] private Text _maxUpgradeLabel;

    protected override void OnInit()
    {
        base.OnInit();
        _upgradeInfo.Init(_manager);
    }

    protected override void OnShow()
    {
        base.OnShow();
        if (Building is not { } building)
            return;
        _upgradeInfoController.Show(building);
        _topTier.SetActive(building.Description.NextTier is null);
        _topTierIcon.SetSprite(building.Description.View.Sprite);
        _maxUpgradeLabel.SetLocalizedText("ui_workbench_max_level_tier".ToLocalized(building.DisplayTier));
        _upgradeInfo.Setup(building);
    }
}
