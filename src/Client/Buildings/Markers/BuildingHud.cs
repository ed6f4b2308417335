/*
 * Keeps a cached button over a building and turns a click into the command that the building needs
 * next. Take fetches the hud and binds it through Init, which ends in OnInit, where a subclass
 * adds its own setup. Prepare drops the building again, and clicks that come without one are
 * ignored.
 */
namespace Murvel.Client.Buildings.Markers;

/// <summary>A button that floats over a building while the player is near. It comes from the object cache.</summary>
public abstract class BuildingHud : PoolItemController
{
    [Authored] private SceneObject _root;
    [Authored] private FollowUi _followUi;
    [Authored] private Button _button;

    protected BuildingController? BuildingController { get; private set; }

    public static T? Take<T>(string address, BuildingController building)
        where T : BuildingHud
    {
        var ui = building.BattleController.BattleUiController.Container;
        var hud = building.Manager.CacheManager.TakeByPath<T>(address, ui.HudCanvas.Owner);
        // When the cache yields nothing, there is nothing to bind and the caller gets null.
        hud?.Init(building, ui.MainCamera);
        return hud;
    }

    public void SetActive(bool active) => _root.SetActive(active);

    public override void Prepare()
    {
        _followUi.Dispose();
        BuildingController = null;
    }

    protected virtual void OnInit(BuildingController building)
    {
    }

    private void Init(BuildingController building, Camera camera)
    {
        InnerInit(building.Manager);
        BuildingController = building;
        _followUi.Init(building.Manager, camera);
        _followUi.Follow(building.Origin, Vector3.UnitY * building.HudOffset);
        SetActive(true);
        Listen(_button, nameof(Button.Clicked), OnButtonClicked);
        OnInit(building);
    }

    /// <summary>Sends the player to get on with the building: to work on it, or to give it the last touch.</summary>
    private void OnButtonClicked()
    {
        // CheckUse is asked at the click, since the building may have changed after the hud
        // appeared.
        if (BuildingController is not { BattleController: { IsPlaying: true } battle } view || !view.CheckUse())
            return;
        var command = battle.PlayerCharacter.Command;
        // The order decides: building by hand comes first, then a collection still incomplete,
        // which starts the ordinary use. What remains, other construction included, goes out as an
        // upgrade.
        if (view.Building.IsUnderConstruction() && view.Building.Description.Construction is { ManualConstruction: true })
            command.ManualConstruction(view, view.Building, isPlayer: true, ownerLock: null);
        else if (view.Building.Collection is { } collection && !collection.CheckComplete())
            battle.PlayerController.UseBehaviors.TryStartInteraction(view);
        else
            command.UpgradeBuilding(view, view.Building, isPlayer: true, ownerLock: null);
    }
}
