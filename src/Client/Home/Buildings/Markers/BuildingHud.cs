/*
 * Gives the markers over buildings a common life: Take fetches one from the cache, Init binds it
 * to a building, a camera and its button, and Prepare lets go of the building again.
 * BuildingController is null while nothing is bound, and clicks are dropped then. Click checks
 * that the battle and the interface accept input before it hands over to OnButtonClicked, which a
 * subclass may replace.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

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
        // The cache may yield nothing for the address, so callers have to cope with a building
        // that has no marker.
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

    /// <summary>Sends the player to get on with the building: to give it the last touch, or else to work on it or bring it more.</summary>
    protected virtual void OnButtonClicked(BuildingController view)
    {
        // A missing collection doesn't equal false, so a building without one goes on to the
        // upgrade unless it is under construction.
        if (view.Building.IsUnderConstruction() || view.Building.Collection?.CheckComplete() == false)
            view.BattleController.PlayerController.UseBehaviors.TryStartInteraction(view);
        else
            view.BattleController.PlayerCharacter.Command.UpgradeBuilding(view, view.Building, isPlayer: true, ownerLock: null);
    }

    private void Init(BuildingController building, Camera camera)
    {
        InnerInit(building.Manager);
        BuildingController = building;
        _followUi.Init(building.Manager, camera);
        _followUi.Follow(building.Origin, Vector3.UnitY * building.HudOffset);
        SetActive(true);
        Listen(_button, nameof(Button.Clicked), Click);
        // Comes last, so that a subclass finds the building bound and can still change what was
        // set up here.
        OnInit(building);
    }

    private void Click()
    {
        if (BuildingController is not { BattleController: { IsPlaying: true, BattleUiController.IsInteractible: true } } view)
            return;
        if (view.CheckUse())
            OnButtonClicked(view);
        else
            UseCollectionBehavior.ShowAwaitedPage(view, view.BattleController.World.Player);
    }
}
