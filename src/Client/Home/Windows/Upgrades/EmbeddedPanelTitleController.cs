using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Shop;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>The first line of a building's window: its picture, name and level, and the way to its upgrade.</summary>
public sealed class EmbeddedPanelTitleController : ControllerBase
{
    [Authored] private LootTitleController _title;
    [Authored] private BuildingInfoButtonController _buttonInfo;
    [Authored] private UpgradeBuildingButtonController _upgradeButton;
    [Authored] private ShopV2BuyBuildingCollectionButtonController _buyButton;

    /// <summary>For the window of the upgrade itself.</summary>
    [Authored] private bool _forceDisableUpgrade;

    private GameManager _manager = null!;

    /// <summary>The button that leads to the upgrade became the selected control.</summary>
    public event Action? OnSelected;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _upgradeButton.Init(manager);
        _buyButton.Init(manager);
        Listen(_buttonInfo.Get<SelectionHandler>(), nameof(SelectionHandler.OnSelected), manager.SoundManager.PlayClickSound);
        Listen(_upgradeButton.Get<SelectionHandler>(), nameof(SelectionHandler.OnSelected), () => OnSelected?.Invoke());
    }

    /// <param name="location">Null stands for the home.</param>
    public void Show(LocationModel? location, BuildingModel building)
    {
        var world = _manager.RunningWorld;
        _title.Show(building);
        _buttonInfo.SetBuilding(world, building);
        if ((location ?? world.GlobalMap.GetHomeLocation()) is not { } place)
            return;
        // What no collection improves has its name only.
        var canUpgrade = (building.Collection is not null || building.Description.WasUpgradedByCollection)
            && building.CanUpgrade() && world.GlobalMapMovement.IsNearHomeLocation;
        _upgradeButton.SetTextTerm("ui_craft_improve_button");
        _upgradeButton.SetBuilding(place, canUpgrade && !_forceDisableUpgrade ? building : null);
        _buyButton.Show(building, canUpgrade ? building.Collection : null);
    }

    /// <summary>For what is no building.</summary>
    public void Show(string title, string? icon)
    {
        _title.Show(title, icon);
        _buttonInfo.SetBuilding(_manager.RunningWorld, null);
        _upgradeButton.Owner.SetActive(false);
        _buyButton.Owner.SetActive(false);
    }
}
