using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Audio;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>
/// The root of a location's scene, through which all that lives there finds the rest. It builds the scene in stages
/// (<c>.Start</c>), drives it (<c>.Frame</c>) and takes it down (<c>.End</c>); each area adds its members in a file of its own.
/// </summary>
public sealed partial class BattleController : ControllerBase, ISceneController
{
    private readonly List<Camera> _cutsceneCameras = [];
    private bool _3dRenderEnabled = true;

    /// <summary>The location and its characters stand; the loading screen is still up.</summary>
    public event Action? OnInited;

    [Authored] public AudioListener AudioListener { get; private set; }

    [Authored] public BattleUiController BattleUiController { get; private set; }

    [Authored] public CameraSystemController CameraSystemController { get; private set; }

    [Authored] public TouchZoomController TouchZoomController { get; private set; }

    [Authored] public TargetController UseTargetController { get; private set; }

    [Authored] public TargetController EnemyTargetController { get; private set; }


    [Authored] public FxManager FxManager { get; private set; }

    [NotAuthored] public GameManager Manager { get; private set; } = null!;

    [NotAuthored] public World World { get; private set; } = null!;

    [NotAuthored] public LocationModel Location { get; private set; } = null!;

    [NotAuthored] public bool IsHome { get; private set; }

    /// <summary>From the end of the build until the scene is disposed.</summary>
    [NotAuthored] public bool Inited { get; private set; }

    /// <summary>The simulation has started, and the player has not left yet.</summary>
    public bool IsPlaying => EngineController is { IsReleased: true };

    /// <summary>None once the player is leaving.</summary>
    [NotAuthored] public BattleEngineController? EngineController { get; private set; }

    [NotAuthored] public BattlePhysics? BattlePhysics { get; private set; }

    public BattleDialogsPresenter BattleDialogsPresenter { get; } = new();

    public Player Player => World.Player;

    public CharacterModelView CharacterModelView => PlayerCharacter.ModelView;

    public IUiController UiController => BattleUiController;

    /// <summary>Whether a window, or a mode that acts like one, has the player's attention.</summary>
    public bool HasDialogs()
    {
        if (BattleUiController.Container is { DeathScreenController.IsActive: true } or { ConversationController.IsActive: true })
            return true;

        return Manager.DialogsManager.HasDialogs || Manager.LocationScreen.IsShow
            || BattleUiController.State is BattleUiState.Builder or BattleUiState.Replay or BattleUiState.DefenceOverview;
    }

    public void Enable3dRender(bool enable)
    {
        _3dRenderEnabled = enable;
        CameraSystemController.LocationCamera.Enabled = enable;

        SunLightSystem.On3dRenderEnabled(enable);

        FrametimeAnalytics.On3dRenderEnabled(enable);
        foreach (var camera in _cutsceneCameras)
            camera.Enabled = enable;
        foreach (var view in _characters.Values)
        {
            if (view.Model.IsPlayer)
                view.ActiveSkeleton.AnimatorController.LowLevel.SetAlwaysAnimate(!enable);
        }
    }

    public void RegisterCutsceneCamera(Camera camera, bool register)
    {
        if (register)
            _cutsceneCameras.Add(camera);
        else
            _cutsceneCameras.Remove(camera);
        camera.Enabled = !register || _3dRenderEnabled;
    }

    /// <summary>Something that blocks the way has come, gone or moved.</summary>
    public void UpdateNavMesh() => NavMeshGridIntegrator.UpdateNavMesh();

    /// <summary>The same for changes that can wait.</summary>
    public void TriggerSlowNavMesh() => NavMeshGridIntegrator.UpdateSlowNavMesh();
}
