/*
 * Runs the world map's scene from the player's side: it goes into locations, passes frames on to
 * the parts and takes the scene down. A click reaches TryEnterLocation, which goes straight to
 * EnterLocation, or for an enemy clan's base asks the raid manager first and comes back through
 * EnterRaid. EnterLocation then prepares the location's model and loads its scene. The methods
 * share _manager, whose null means that the scene is down, and Dispose clears it only after the
 * parts are gone.
 */
using System.Collections;
using Murvel.Client.Characters;
using Murvel.Client.Company;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Audio;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Shared.Data;

namespace Murvel.Client.Places;

/// <summary>
/// The root of the world map's scene, on which developers travel. It brings its parts up (<c>.Start</c>), takes the player into
/// locations, and takes all down again.
/// </summary>
public sealed partial class GlobalMapController : ControllerBase, ISceneController
{
    private readonly object _loadingPauseObject = new();
    /// <summary>
    /// World, Movement and Raids read this with no check, so use them only while it is set.
    /// Callbacks that may come late have to test it first.
    /// </summary>
    private GameManager? _manager;
    private CharacterModelView? _modelView;
    private ScenariosController? _scenariosController;
    private ShopV2WebShopDelivery? _webShopDelivery;

    /// <inheritdoc/>
    public event Action? OnInited;

    [Authored] public GlobalMapContainer Container { get; private set; }

    [Authored] public GlobalMapUiController GlobalMapUiController { get; private set; }

    [Authored] public SunLightSystem SunLightController { get; private set; }

    [Authored] public SunLightSystemDataMB LightingSettings { get; private set; }

    [Authored] public AudioListener AudioListener { get; private set; }

    /// <summary>None before the ground is there.</summary>
    [NotAuthored] public GlobalMapPointsController? GlobalMapPointsController { get; private set; }

    [NotAuthored] public ChatManager ChatManager { get; private set; } = null!;

    public IUiController UiController => GlobalMapUiController;

    public CharacterGenerator? CharacterGenerator => null;

    public CharacterModelView CharacterModelView => _modelView!;

    public SunLightSystem SunLightSystem => SunLightController;

    private World World => _manager!.RunningWorld;

    private GlobalMapMovement Movement => World.GlobalMapMovement;

    private ClanPvPManager Raids => _manager!.ClanPvPManager;

    /// <summary>
    /// The map's camera and the sunlight are switched together, so that neither works for a picture
    /// that isn't drawn.
    /// </summary>
    public void Enable3dRender(bool enable)
    {
        GlobalMapUiController.MapCamera.Enabled = enable;
        SunLightController.On3dRenderEnabled(enable);
    }

    /// <summary>Goes into the location at which the player stands. An enemy's grounds open only if the server agrees.</summary>
    public void TryEnterLocation()
    {
        if (_manager is null)
            return;

        _manager.SoundManager.PlayClickSound();
        // The id is kept for the callback, because the player can travel on while the server's
        // answer is awaited. EnterRaid compares the player's position with this place.
        var id = Movement.GlobalMapLocationDescription.Id;
        if (World.References.ClanPvPDescription.Assault.IsEnemyClanBase(id))
            Raids.EnterAssault(id, () => EnterRaid(id), onRefused: static () => { });
        else
            EnterLocation();
    }

    public void Dispose()
    {
        // Makes a second call, or one before the manager is set, do nothing. The local copy serves
        // the steps below.
        if (_manager is not { } manager)
            return;

        StopAll();
        // Taken off by hand, since the scene manager's event would otherwise still call into a
        // scene that has been taken down.
        manager.GameSceneManager.OnCurrentSceneLoadComplete -= AfterLoadingScreenVanishes;
        Container.GraphicsController.Dispose();
        manager.DialogsManager.CloseAllDialogs();
        _webShopDelivery?.Dispose();
        EndListening();
        GlobalMapPointsController?.Detach();
        GlobalMapPointsController = null;
        Container.GlobalMapPlayer.Dispose();
        GlobalMapUiController.Dispose();
        Container.GlobalMapSoundtrackController.Dispose();
        Container.VipOfferController.Dispose();
        Container.FogOfWar.Dispose();
        SunLightController.Dispose();
        _scenariosController?.Dispose();
        ChatManager.Dispose();
        _modelView?.Dispose();
        EndSimulation(manager);
        // Handles are released after the parts above are disposed, so that assets aren't let go
        // while those parts are still up.
        ReleaseHandles(manager);
        // Cleared last, because World, Movement and Raids depend on it while the parts are being
        // disposed.
        _manager = null;
    }

    protected override void OnUpdate()
    {
        // Frames count only while the points are there. Dispose sets them to null, which stops the
        // chat's frames as well.
        if (GlobalMapPointsController is null)
            return;
        GlobalMapPointsController.GlobalMapMarkersSeparator.Update();
        ChatManager.OnFrame();
    }

    /// <summary>
    /// Runs when the server has agreed. If the player has left, the scene is down or a level is
    /// loading, the assault just opened is finished again. That goes through GameManager.Instance,
    /// because _manager may be null by then.
    /// </summary>
    private void EnterRaid(string mapLocationId)
    {
        // The player may have gone elsewhere before the answer came.
        if (_manager is { } manager && !manager.GameSceneManager.IsLevelLoading() && Movement.IsNear(mapLocationId))
            EnterLocation();
        else
            GameManager.Instance?.ClanPvPManager.FinishMyAssault();
    }

    private void EnterLocation()
    {
        // A second click while a level loads is ignored, so one entry doesn't start two loads.
        if (_manager is not { } manager || manager.GameSceneManager.IsLevelLoading())
            return;

        var place = Movement.GlobalMapLocationDescription;
        // An entrance that belongs to the place is kept. Otherwise ChooseRoute takes a route on
        // the current level, and as false sorts before true, a walkable one wins: of a teleport
        // and a plain exit, the plain exit is taken. With no route on this level it returns null
        // and the entrance stays as it was.
        if (!place.Entrances.Contains(Movement.Entrance) && ChooseRoute(place) is { } route)
            Movement.SetEntrance(route.Entrance);
        World.GlobalMap.ReloadOrGenerateLocation(place.Id, Movement.CurrentLevel);
        manager.NavigationMapManager.LoadScene(isGlobalMap: false);
        manager.DialogsManager.TryClearDialogsOnLocationEnter();
        manager.UiManager.TooltipsController.ClearTooltips();
    }

    /// <summary>An exit of a neighbour rather than a teleport.</summary>
    private NavigationMapRouteDescription? ChooseRoute(GlobalMapLocationDescription place) =>
        place.IncomeRoutes.Where(route => route.Level == Movement.CurrentLevel).MinBy(static route => route.Entrance.IsTeleport);

    private void OnMoveStarted()
    {
        World.GlobalMap.TryFreeLocation(Movement.LastGlobalMapLocationDescription.Id);
        World.Tutorial.UpdateOnEnterGlobalMap();
        SendClanLocationUpdate();
        ShopV2FboHelper.TryShowFboDialogOnStartMovementOnGlobalMap(_manager!);
    }

    private void SendClanLocationUpdate()
    {
        if (_manager!.ClanManager.IsAuthenticated)
            _manager.ClanManager.LocationUpdate();
    }

    /// <summary>
    /// Shows one of the two roads and hides the other. Any clan state but InClan counts as not
    /// being a member, and a road the scene lacks is passed over.
    /// </summary>
    private void SetClanRoadActive()
    {
        var isMember = World.Player.Clan.State == PlayerClanState.InClan;
        Container.ClanRoadActive?.Owner.SetActive(isMember);
        Container.ClanRoadInactive?.Owner.SetActive(!isMember);
    }

    /// <summary>
    /// Besides the loaded assets, this clears the stage's navigation and global shader parameters,
    /// which belong to the stage and not to an object of this scene.
    /// </summary>
    private void ReleaseHandles(GameManager manager)
    {
        manager.AssetManager.ReleaseOnSceneUnloadHandles();
        manager.CacheManager.ReleaseHandles();
        Stage.Navigation.Clear();
        Stage.Rendering.ResetGlobalShaderParams();
    }
}
