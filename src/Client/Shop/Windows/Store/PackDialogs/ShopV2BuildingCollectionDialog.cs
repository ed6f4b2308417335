/*
 * Runs one window in two ways. Setup sells a building's collection, with texts of its own if the
 * building is the stable; ShowHorseFinalize skips Setup and offers just a button that leads on.
 * Both go through ShowLayout, and both ways out, the button and AfterPurchase, go through LeadOn.
 * The building and the horse mode last until OnHide clears them.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Sells what a building still lacks. For the stable it tells of horses, and then leads on to the stable's collection.</summary>
[TypeKey<DialogController>("shop_v2_building_collection_pack")]
public sealed class ShopV2BuildingCollectionDialog : ShopV2CommonPackDialog
{
    private const string StableId = "brk2_building_workshop_mounts_stable_0";

    [Authored] private SceneObject _titleIcon;
    [Authored] private SceneObject _items;
    [Authored] private SceneObject _sale;
    [Authored] private Text _bottomDescription;
    [Authored] private SceneObject _topWarningPanel;
    [Authored] private Text _bottomWarning;
    [Authored] private Button _finalizeButton;

    private BuildingModel? _building;
    /// <summary>
    /// Set by Setup alone; ShowHorseFinalize passes the stable's texts itself and doesn't need it.
    /// </summary>
    private bool _horseMode;

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        var collection = pack.GetPotentialItems().OfType<ShopV2BuildingCollectionItemModel>().FirstOrDefault();
        _building = collection?.GetTargetBuilding();
        // Has to be known before base.Setup, which calls GetDescription, and that reads it.
        _horseMode = _building?.Description.Id == StableId;
        base.Setup(pack, analyticsContext);
        // Comes after base.Setup, because for the stable it replaces the name that the base has
        // just written.
        ShowLayout(isSale: true, _horseMode ? "ui_mounts_stable_selling_in_horse_tip" : null);
        _bottomDescription.ShowTerm(_horseMode ? "ui_mounts_stable_selling_in_horse_sub_desc" : null);
        // Without a collection in the pack the comparison is null with false, so no warning shows.
        _topWarningPanel.SetActive(!_horseMode && collection?.IsEnoughResources() == false);
    }

    /// <summary>Sells nothing more, and only leads on to the stable's collection.</summary>
    public void ShowHorseFinalize(BuildingModel building)
    {
        _building = building;
        ShowLayout(isSale: false, "ui_mounts_stable_selling_in_horse_tip_end");
        _description.ShowTerm("ui_mounts_stable_selling_in_horse_desc");
        _bottomDescription.ShowTerm(null);
        _topWarningPanel.SetActive(false);
        Show();
    }

    protected override void OnInit()
    {
        base.OnInit();
        // Reads the field at the click, so it leads to whichever building was set last.
        Listen(_finalizeButton, nameof(Button.Clicked), () => LeadOn(_building));
    }

    protected override void OnHide()
    {
        base.OnHide();
        (_building, _horseMode) = (null, false);
    }

    protected override string? GetDescription(ShopV2PackModel pack) =>
        _horseMode ? "ui_mounts_stable_selling_in_horse_desc" : base.GetDescription(pack);

    /// <summary>
    /// Buildings other than the stable pass null, which makes LeadOn close the window and open
    /// nothing.
    /// </summary>
    protected override void AfterPurchase() => LeadOn(_horseMode ? _building : null);

    /// <param name="stableWarning">Null for any other building.</param>
    private void ShowLayout(bool isSale, string? stableWarning)
    {
        _items.SetActive(isSale);
        _sale.SetActive(isSale);
        _finalizeButton.Owner.SetActive(!isSale);
        // The warning doubles as the sign of the stable: without it, the icon goes off and the
        // name stays as the base set it.
        _titleIcon.SetActive(stableWarning is not null);
        _bottomWarning.ShowTerm(stableWarning);
        if (stableWarning is not null)
            _name.SetTerm("ui_mounts_stable_selling_in_horse_title");
    }

    /// <summary>
    /// Takes the building as an argument, so that it outlasts the clearing of the field in OnHide.
    /// </summary>
    private void LeadOn(BuildingModel? building)
    {
        Hide();
        if (building is not null)
            _manager.DialogsManager.ShowFullscreenDialog(new CollectionDialogContext(building, _manager.RunningWorld.GlobalMap.GetHomeLocation()));
    }
}
