/*
 * Binds a collection panel, and a title where there is one, to the building and location of the
 * dialog's context. OnShow fills both and sets up dragging from the backpack. When the panel
 * reports its collection completed, the dialog hides itself and asks the builder console of the
 * location for the upgrade.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Home;

/// <summary>Where the player brings the materials for a building's next tier, and has that built once all are there.</summary>
[TypeKey<DialogController>(CollectionDialog.Id)]
public class CollectionDialog : BackpackDialog<BuildingDialogContext>
{
    public const string Id = "collection";

    [Authored] private Image? _titleIcon;
    [Authored] private CollectionPanelController _collectionPanel;
    [Authored] private EmbeddedPanelTitleController? _embeddedPanelTitle;

    public LocationModel? Location => Context.Location ?? World.GlobalMap.GetHomeLocation();

    public BuildingModel? Building => Context.Building;

    public BuildingCollection? Collection => Building?.Collection;

    /// <summary>
    /// The base choice is used only when the panel finds no running button to select.
    /// </summary>
    public override void SelectDefaultControl()
    {
        if (!_collectionPanel.SelectMainButton())
            base.SelectDefaultControl();
    }

    protected void EnableInfoPanel(bool isShown) => _collectionPanel.EnableInfoPanel(isShown);

    protected override DialogContext MakeDefaultContext() => new CollectionDialogContext(null, null);

    protected override void OnInit()
    {
        _collectionPanel.Init(_manager);
        _embeddedPanelTitle?.Init(_manager);
        Listen(_collectionPanel, nameof(_collectionPanel.CollectionCompleted), OnCollectionCompleted);
    }

    protected override void OnShow()
    {
        if (Location is not { } location || Building is not { } building)
            return;
        _collectionPanel.Show(location, building.Collection, building);
        _embeddedPanelTitle?.Show(location, building);
        _titleIcon?.ShowSprite(building.Collection?.Description.View.TitleIcon);
        // Double clicks are off in this handler because the panel listens for them itself and
        // brings the clicked stack to the collection.
        DragDropHandler = new InventoryDragDropHandler(_manager, null, useDoubleClick: false);
    }

    protected override void OnHide()
    {
        _collectionPanel.Hide();
        base.OnHide();
    }

    private void OnCollectionCompleted()
    {
        // Location and Building are read from Context after hiding, so the context has to outlive
        // Hide or no upgrade follows.
        Hide();
        if (Location is { } location && Building is { } building)
            Upgrade(location, building);
    }

    private void Upgrade(LocationModel location, BuildingModel building)
    {
        if (building is not { Description.NextTier: not null, Collection: { } collection })
            return;
        var console = _manager.WorldManager.GetBuilderConsole(location);
        // The call returns the building that the next step must work on. If the builder then
        // reports an automatic upgrade for it, it is upgraded once more, and that second step
        // takes its normal construction time whatever the collection's flag says.
        var upgraded = console.UpgradeBuilding(building, allowPayFromInbox: false, collection.SkipConstructionTime);
        if (location.Builder.CheckConstructionAutoUpgrade(upgraded))
            console.UpgradeBuilding(upgraded, allowPayFromInbox: false, skipConstructionTime: false);
    }
}
