/*
 * Show remembers the building and decides whether the button is visible, and a click, wired once
 * by Init, turns the remembered building into a pack and opens it.
 */
using Murvel.Client.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>Offers a building's upgrade as a pack, where there is a store.</summary>
public sealed class ShopV2BuyBuildingButtonController : ControllerBase
{
    [Authored] private Button _button;

    private GameManager _manager = null!;
    private (LocationModel Location, BuildingModel Building)? _target;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_button, nameof(Button.Clicked), OnClick);
    }

    public void Show(LocationModel location, BuildingModel building)
    {
        var world = _manager.RunningWorld;
        _target = (location, building);
        // Needs both a payable pack in the design data and a transaction id that isn't empty. A
        // missing pack makes the comparison null == true, which hides the button.
        Owner.SetActive(
            world.References.ShopV2Packs.GetValueOrDefault(world.References.ShopV2Common.BuildingPackId)?.CanBePaid(world) == true
            && ShopV2BuildingItemModel.GetTransactionId(building, world) is [_, ..]);
    }

    private void OnClick()
    {
        if (_target is not var (location, building))
            return;
        // Position and rotation are read at the click, not when the button was shown.
        var pack = _manager.RunningPlayer.ShopV2Model.TryCreateBuildingPack(
            building.Description.Id, building.InstanceId, building.GetGridPosition(location.Description), building.RotatorRotationIndex);
        _manager.ShowPack(pack, "upgrade", building.Description.Id);
    }
}
