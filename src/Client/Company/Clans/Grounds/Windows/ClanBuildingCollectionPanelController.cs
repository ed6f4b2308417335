/*
 * Shows what the next tier costs and brings, for a building or, if Module is set, for a module of
 * it. OnShow picks the collection, bonuses, background and texts by that one distinction. When the
 * inner collection panel reports that all is there, the event is passed on to the window, which
 * does the upgrade.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Shop;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>Where members bring what the next tier of a building or module needs.</summary>
public sealed class ClanBuildingCollectionPanelController : ClanBuildingPanelController
{
    [Authored] private CollectionPanelController _collectionPanel;
    [Authored] private BonusDescriptionsListController _upgradeBonuses;
    [Authored] private ShopV2BuyBuildingCollectionButtonController _buyCollectionButton;
    [Authored] private Text _nextTierLabel;
    [Authored] private Text _upgradeLabel;
    [Authored] private Text _warningLabel;
    [Authored] private SceneObject _buildingBackground;
    [Authored] private SceneObject _moduleBackground;

    /// <summary>
    /// Only passes the word on; this panel neither upgrades nor empties anything.
    /// </summary>
    public event Action? CollectionCompleted;

    public override ClanBuildingPanelType PanelType => ClanBuildingPanelType.Collection;

    protected override void OnInit()
    {
        _collectionPanel.Init(Manager);
        _buyCollectionButton.Init(Manager);
        _upgradeBonuses.Init(Manager);
        Listen(_collectionPanel, nameof(_collectionPanel.CollectionCompleted), () => CollectionCompleted?.Invoke());
    }

    protected override void OnShow()
    {
        // Asks for the module itself, not for its collection: a module without a collection must
        // give null here and not fall back to that of its building.
        var collection = Module is null ? Building.Collection : Module.Collection;
        _collectionPanel.Show(Location, collection, Building, Module, IsTooFar);
        _buyCollectionButton.Show(Building, collection);
        if (Module is null)
            _upgradeBonuses.Setup(Building, isUpgrade: true, isDefence: false);
        else
            _upgradeBonuses.Setup(Module.Description, isUpgrade: true);
        _buildingBackground.SetActive(Module is null);
        _moduleBackground.SetActive(Module is not null);

        var tier = Module?.Description.Tier ?? Building.Description.Tier;
        // The label names the tier to come, so at tier 2 it shows 3.
        _nextTierLabel.SetLocalizedText("ui_workbench_lvl".ToLocalized(tier + 1));
        var description = Module is null ? Building.Description.View.UpgradeDescription : Module.Description.UpgradeDescription;
        // An empty description clears the label instead of being looked up as a term.
        _upgradeLabel.ShowText(description.Length == 0 ? null : description.ToLocalized());
        // A downgrade is named before a tier that is too low. Without a collection the second test
        // fails, so nothing is warned of.
        var warning = (Module?.WasDowngraded ?? Building.WasDowngraded) ? "ui_clan_cheat_building_downgrade_message"
            : collection is { CanBeFinalized: false } ? "ui_clan_building_module_tier_too_low"
            : null;
        _warningLabel.ShowText(warning?.ToLocalized());
    }

    protected override void OnHide() => _collectionPanel.Hide();
}
