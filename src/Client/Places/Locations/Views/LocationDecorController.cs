/*
 * Ties a placed object to the services of its battle and to its place in the world. Init stores
 * those services in one binding, starts whichever optional parts the container has, and hooks up
 * quality and builder mode changes. SetPosition then moves the object and passes the new place on
 * to what depends on it: the collider cache, water sound, text hint, grid position, walkable
 * ground and isolated logic. Dispose undoes the wiring and clears the binding, but leaves the
 * object itself to its owner. Subclasses that extend Init call the base first, because the service
 * properties throw while there is no binding.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>
/// Base of all that a location places from a decor description. The loader calls <see cref="Init"/>, <see cref="SetPosition"/> and
/// <see cref="SetNavMeshPlaced"/> in this order, and owns the object.
/// </summary>
public class LocationDecorController : ControllerBase, IDisposableController
{
    [Authored] private AssetQualitySettings? _qualitySettings;
    [Authored] private Renderer[] _renderersForSetup = [];
    [Authored] private SceneObject[] _objectsForSetup = [];

    /// <summary>Sounds in a loop from <see cref="_audioPlacer"/>.</summary>
    [Authored] private string _audioViewId = "";
    [Authored] private Transform? _audioPlacer;

    /// <summary>Replaces the rotation by a yaw that depends on the place, in degrees.</summary>
    [Authored] private bool _overrideRotation;
    [Authored] private float _angle;
    [Authored] private float _angleRandomness;

    private Binding? _binding;
    private List<IsolatedPropsLogic> _isolatedLogic = [];
    private List<DecorationAnimalController> _herds = [];
    /// <summary>
    /// Parallel to _renderersForSetup, and filled by Init only when FollowsQuality holds. It keeps
    /// the modes to go back to after a level that turns shadows off.
    /// </summary>
    private ShadowMode[] _authoredShadows = [];
    private SceneObject? _overridenMinimapIcon;
    private Debug3dHintController? _debug3dHintController;
    private GridPosition? _syncPos;
    private bool _navMeshGridObjectPlaced;
    private (ThreadColliderData Box, ThreadTransformData Place)? _cachedCollider;

    [Authored] public LocationDecorContainer Container { get; private set; }

    public GameManager GameManager => Bound.Manager;

    public BattleController BattleController => Bound.Battle;

    public LocationModel LocationModel => Bound.Location;

    public LocationDecorObjectView View => Bound.View;

    /// <summary>Between <see cref="Init"/> and <see cref="Dispose"/>.</summary>
    public bool IsInited => _binding is not null;

    public virtual string UseTargetId => View.Id;

    [NotAuthored] public NavMeshGridIntegrationObject? NavMeshGridObject { get; private set; }

    /// <summary>Buildings and their drafts leave it alone.</summary>
    [NotAuthored] public bool IsActivationOverriden { get; set; }

    /// <summary>Most decor looks the same on every level of the graphics, and need not listen for a change.</summary>
    protected virtual bool FollowsQuality => _qualitySettings is not null || _objectsForSetup.Length > 0;

    /// <summary>
    /// Backs the four service properties, so reading one before Init or after Dispose throws with
    /// the object's path instead of handing out null.
    /// </summary>
    private Binding Bound => _binding ?? throw new InvalidOperationException($"{Owner.Path} isn't in a location.");

    /// <param name="genItem">What has placed it; null for decor that was made while the game runs.</param>
    public virtual void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        // This has to come first: the next call reads BattleController, which throws until the
        // binding is set.
        _binding = new Binding(manager, battleController, location, view);
        InitNavMeshGridObject();
        Container.ZoneTriggerEventManager?.Init(battleController, view.Id);
        Container.WaterSoundElement?.Init();
        Container.EntryPointContainer?.EntryTrigger?.Init(this);
        _herds = Owner.Down<DecorationAnimalController>();
        foreach (var herd in _herds)
        {
            herd.Init(manager);
            herd.SetAnimalsAmount(Stage.Random.Range(1, 10), 10);
        }
        // Renderers without settings don't count, since OnSetupQuality would just enable them with
        // the shadows they already have.
        if (FollowsQuality)
        {
            // Read before the first SetupQuality, which may turn shadows off; read after it, Off
            // would be taken for the authored mode.
            _authoredShadows = Array.ConvertAll(_renderersForSetup, static renderer => renderer.Shadows);
            SetupQuality();
            Listen(manager.QualityManager, nameof(manager.QualityManager.OnQualityChanged), SetupQuality);
            Listen(battleController.BuilderController, nameof(BuilderController.OnBuilderModeWasChanged), SetupQuality);
        }
        PlayAudioSourceOnInit();
        _isolatedLogic = Owner.Down<IsolatedPropsLogic>();
        foreach (var logic in _isolatedLogic)
            logic.Init(manager, battleController, this, genItem);
    }

    public virtual void SetPosition(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        // With _angle 90 and _angleRandomness 30, a noise value of 0.75 gives 90 + 30 * 0.5 = 105
        // degrees, and 0.5 gives exactly 90. The rotation passed in is then ignored.
        if (_overrideRotation)
            rotation = Angles.FromEuler(0, _angle + _angleRandomness * (2 * Noise.At(position.X, position.Z) - 1), 0);
        Transform.SetWorld(position, rotation);
        Transform.LocalScale = scale;
        if (Container.ColliderBounds is { } bounds)
        {
            // The object has just moved, so the bounds drop their cached values before Center and
            // Extents are read. Extents are doubled to get the full size: 1.5 becomes 3.
            bounds.InvalidateCache();
            _cachedCollider = (new ThreadColliderData(bounds.Center, bounds.Extents * 2), new ThreadTransformData(bounds.Transform));
        }

        Container.WaterSoundElement?.SetTriggerPosition(position, scale);
        UpdateTextHintRotation();
        _syncPos?.SetPosition(position);
        UpdateNavMeshPlacedPosition();
        foreach (var logic in _isolatedLogic)
            logic.UpdateSyncPos();
    }

    public virtual void Dispose()
    {
        // Comes before the binding is cleared, because SetupQuality reads the services and would
        // throw if a change reached it afterwards.
        EndListening();
        foreach (var logic in _isolatedLogic)
            logic.Dispose();
        _herds.ForEach(static herd => herd.Dispose());
        NavMeshGridObject?.RemoveNavMeshGridComponentsIntegration();
        Container.ZoneTriggerEventManager?.Dispose();
        Container.WaterSoundElement?.Dispose();
        Container.EntryPointContainer?.EntryTrigger?.Dispose();
        // Needs the binding still set, since a held icon goes back through GameManager.
        ReleaseOverridenMinimapIcon();
        _debug3dHintController?.Owner.Destroy();
        _syncPos?.Reset();
        (_binding, _isolatedLogic, _syncPos, NavMeshGridObject) = (null, [], null, null);
    }

    /// <summary>
    /// False without an integration object, even if SetNavMeshPlaced(true) was called.
    /// </summary>
    public bool IsNavMeshPlaced() => NavMeshGridObject is not null && _navMeshGridObjectPlaced;

    /// <summary>The caller asks for the rebuild of the walkable ground, once for all that it has changed.</summary>
    public void SetNavMeshPlaced(bool placed)
    {
        // A repeated value does nothing, so OnSetNavMeshPlaced runs for real changes alone. The
        // flag starts false, so a first call with false is such a repeat.
        if (placed == _navMeshGridObjectPlaced)
            return;
        _navMeshGridObjectPlaced = placed;
        NavMeshGridObject?.SetNavMeshPlaced(placed);
        OnSetNavMeshPlaced();
    }

    public void UpdateNavMeshPlacedPosition() => NavMeshGridObject?.UpdateNavMeshPlacedPosition();

    /// <summary>Hidden under buildings and their drafts.</summary>
    public virtual void SetVisibleForBuilder(bool visible) => Owner.SetActive(visible);

    /// <summary>An empty address leaves it without an icon.</summary>
    public void OverrideMinimapIcon(string minimapIconId)
    {
        // The earlier override goes back first, so no more than one icon is held at a time.
        ReleaseOverridenMinimapIcon();
        if (minimapIconId.Length > 0)
            _overridenMinimapIcon = GameManager.CacheManager.TakeObjectByPath(minimapIconId, Owner);
        Container.MiniMapIconLive?.SetActive(false);
    }

    public void RestoreOriginalMinimapIcon()
    {
        ReleaseOverridenMinimapIcon();
        Container.MiniMapIconLive?.SetActive(true);
    }

    /// <summary>A label for developers, over the decor.</summary>
    public void ShowTextHint(string text)
    {
        // Made on the first call and reused by later ones; if none could be made, the text is
        // dropped and the next call tries again.
        _debug3dHintController ??= GameManager.AssetManager.Instantiate<Debug3dHintController>("battle/TextHint", Owner);
        _debug3dHintController?.SetHintText(text);
        UpdateTextHintRotation();
    }

    /// <summary>
    /// The pattern doesn't match null, so the answer is false until SetPosition has run with bounds
    /// in the container.
    /// </summary>
    public bool ResourceCheckerContainsPoint(Vector3 point) =>
        _cachedCollider is var (box, place) && Math3D.PointInOABB(point, box, place);

    /// <summary>The place on the grid that moves along with the decor, and is reset when it goes.</summary>
    protected void SetSyncPosition(GridPosition position) => _syncPos = position;

    protected void InitNavMeshGridObject() =>
        NavMeshGridObject = BattleController.NavMeshGridIntegrator.IntegrateNavMeshGridComponents(Owner);

    protected virtual void OnSetNavMeshPlaced()
    {
    }

    protected virtual void PlayAudioSourceOnInit()
    {
        if (_audioViewId.Length > 0 && _audioPlacer is not null)
            GameManager.SoundManager.PlayLoopSound(_audioViewId, _audioPlacer, is3D: true);
    }

    protected virtual void OnSetupQuality(QualityType quality, bool builderModeIsOn)
    {
        // Without settings, or without a row for this level, nothing is disabled: renderers are on
        // with their authored shadows, and the objects depend on builder mode alone.
        var settings = _qualitySettings?.Settings.Find(row => row.Quality == quality);
        for (var i = 0; i < _renderersForSetup.Length; i++)
        {
            _renderersForSetup[i].Enabled = settings is not { DisableRenderer: true };
            _renderersForSetup[i].Shadows = settings is { DisableShadows: true } ? ShadowMode.Off : _authoredShadows[i];
        }
        foreach (var part in _objectsForSetup)
            part.SetActive(!builderModeIsOn && settings is not { DisableObjects: true });
    }

    private void SetupQuality()
    {
        var quality = GameManager.QualityManager.CurrentQualityType;
        // Builder mode counts only below High. At High or above the objects stay visible while
        // building, unless the row for that level disables them.
        OnSetupQuality(quality, builderModeIsOn: quality < QualityType.High && BattleController.BuilderController.BuilderMode);
    }

    private void UpdateTextHintRotation() => _debug3dHintController?.SetRotation(Transform.LocalEuler.Y);

    private void ReleaseOverridenMinimapIcon()
    {
        if (_overridenMinimapIcon is not null)
            GameManager.CacheManager.Release(_overridenMinimapIcon, 0);
        _overridenMinimapIcon = null;
    }

    private sealed record Binding(GameManager Manager, BattleController Battle, LocationModel Location, LocationDecorObjectView View);
}
