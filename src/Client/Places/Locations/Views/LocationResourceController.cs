/*
 * Binds a view to a ResourceObjectModel and keeps its place, walkable ground, grid position and
 * marking effect in step with it. Init subscribes to the model, creates the navigation and grid
 * objects, records the standing pose and moves the view to the model's place. A falling amount
 * plays the hit reaction and, below 1, starts the gathered sequence; new settings from the model
 * stop that sequence, restore the standing pose and move the view again. SetPooledInLivePool gives
 * up or takes back the grid position in between, and Dispose stops the routines and releases what
 * Init and the effect hold.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>
/// Shows something that can be gathered. The live pool may use the view again for its model, which then stands elsewhere.
/// </summary>
public partial class LocationResourceController : ControllerBase, IUseTargetController, ILootableController, IDisposableController
{
    private const float StandingFxScale = 0.7f;

    private GameManager? _manager;
    private BattleController? _battle;
    private ResourceObjectModel? _model;
    private GridPosition? _syncPos;
    private NavMeshGridIntegrationObject? _navMeshGridObject;
    private FxObject? _fxObject;

    public event Action<LocationResourceController>? OnGathered;

    [Authored] public LocationResourceContainer Container { get; private set; }

    public ResourceObjectModel ResourceModel => _model ?? throw NotInited();

    public string ControllerTag => "resource";

    public string UseTargetId => ResourceModel.Description.Id;

    public EntryPointContainer? EntryPointContainer => Container.EntryPointContainer;

    public IInventories? Loot => _model?.Loot;

    public bool IsUnlocked => Loot is not null;

    private BattleController Battle => _battle ?? throw NotInited();

    /// <summary>Also puts it in its saved place.</summary>
    public virtual void Init(GameManager manager, BattleController battleController, ResourceObjectModel resourceModel)
    {
        (_manager, _battle, _model) = (manager, battleController, resourceModel);
        Listen(resourceModel, nameof(resourceModel.OnAmountChanged), OnAmountChanged);
        Listen(resourceModel, nameof(resourceModel.OnApplyNewSettings), HandleApplyNewSettings);
        // This object and the grid position come before MoveToModel, which hands them the place
        // through null-conditional calls and would silently skip them.
        _navMeshGridObject = battleController.NavMeshGridIntegrator.IntegrateNavMeshGridComponents(Owner);
        _syncPos = battleController.LocationGrid.CreateResourceObjectPosition(this);
        EntryPointContainer?.EntryTrigger?.Init(this);
        if (resourceModel.Description.CursedNexus)
            battleController.Location.CursedNexus.ActivateCursedNexus();
        RememberStanding();
        MoveToModel();
    }

    /// <summary>
    /// Missing loot doesn't prevent use, but loot that is there and empty does, since null != true
    /// holds. Without a model the answer is false.
    /// </summary>
    public bool CheckUse() => _model is { Amount: > 0 } && !_model.CheckLivePoolDetached() && Loot?.IsEmpty() != true;

    public void SetPosition(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        Transform.Position = position;
        (Container.MeshTransform.Rotation, Container.MeshTransform.LocalScale) = (rotation, scale);
        EntryPointContainer?.UpdatePosition();
        _navMeshGridObject?.UpdateNavMeshPlacedPosition();
        // With a model detached from the live pool the view still moves, but claims no place on
        // the grid.
        if (!ResourceModel.CheckLivePoolDetached())
            _syncPos?.SetPosition(position);
        SetFxObjectActive(CheckUse());
    }

    public void SetNavMeshPlaced(bool placed) => _navMeshGridObject?.SetNavMeshPlaced(placed);

    /// <param name="stayDeadCase">It was gathered to the end, and its remains stay in the scene.</param>
    public void SetPooledInLivePool(bool pooled, bool stayDeadCase)
    {
        // A view whose remains stay in the scene doesn't free its ground here; the grid position
        // is given up in both cases.
        if (pooled && !stayDeadCase)
            FreeGround();
        if (pooled)
            _syncPos?.Reset();
        else
            _syncPos?.SetPosition(Transform.Position);
        SetFxObjectActive(!pooled && CheckUse());
    }

    public void SetSceneObjectActive(bool goEnabled) => this.SetActiveWithTrigger(EntryPointContainer?.EntryTrigger, goEnabled);

    public virtual void Dispose()
    {
        // Ends a fall or dissolve that still runs, before the things it works with are released.
        StopAll();
        EndListening();
        if (_fxObject.Alive())
            FxManager.Instance?.ForcedDespawn(_fxObject);
        _syncPos?.Reset();
        _navMeshGridObject?.RemoveNavMeshGridComponentsIntegration();
        EntryPointContainer?.EntryTrigger?.Dispose();
        (_fxObject, _syncPos, _navMeshGridObject) = (null, null, null);
    }

    protected virtual void OnAmountChanged(int oldAmount, int newAmount)
    {
        if (newAmount < oldAmount)
        {
            Container.HitFxSpawner?.Spawn();
            // With EnableResourceChop, going from 3 to 1 makes it sway; from 1 to 0 it doesn't,
            // because the gathered sequence takes over. A rise in the amount plays no hit.
            if (newAmount > 0 && Container.EnableResourceChop)
                Battle.SunLightSystem.LightSystem.Chop(Transform.Position);
        }
        if (newAmount < 1)
            CallOnGathered();
    }

    /// <summary>
    /// Runs once the view stands again in its new place. Init doesn't call it, so a subclass that
    /// needs it at the start calls it itself.
    /// </summary>
    protected virtual void OnApplyNewSettings()
    {
    }

    private InvalidOperationException NotInited() => new($"{Owner.Path} shows no resource object.");

    private void MoveToModel()
    {
        var model = ResourceModel;
        SetPosition(Battle.LocationController.SnapTo(model.SnapMode, model.Position, model.Position.Y), Angles.FromEuler(model.Rotation),
            model.Scale);
    }

    private void HandleApplyNewSettings()
    {
        // It may be handed out again while it still falls.
        StopAll();
        RestoreStanding();
        MoveToModel();
        OnApplyNewSettings();
        Battle.LocationController.UpdateControllerPosition(this);
        Battle.PlaceRecycled(_navMeshGridObject);
    }

    private void FreeGround()
    {
        // Without an integration object there is nothing to take off the ground, so the rebuild is
        // skipped too.
        if (_navMeshGridObject is null)
            return;
        _navMeshGridObject.SetNavMeshPlaced(false);
        Battle.UpdateNavMesh();
    }

    /// <summary>The effect that marks it while there is something to take.</summary>
    private void SetFxObjectActive(bool active)
    {
        // Reads as active == (_fxObject is not null): nothing happens when the effect is already
        // in the wanted state. Past this line, an effect that exists is one to be ended.
        if (active == _fxObject is not null || GetObjectFxView() is not { } view || FxManager.Instance is not { } effects)
            return;
        _fxObject?.RequestDespawn();
        _fxObject = null;
        if (!active)
            return;
        _fxObject = effects.Spawn(new FxSpawnArgs
        {
            PrefabPath = view.Prefab,
            Parent = Transform,
            Position = Transform.Position,
            Rotation = Container.MeshTransform.Rotation,
            Scale = new Vector3(StandingFxScale),
            SpawnIfOutOfCamera = true,
        });
        // The field stays null, so the next call with active true tries to spawn again.
        if (_fxObject is null)
            Stage.Log.Error($"FxManager: failed to spawn {view.Prefab}. Source resource object {UseTargetId}", this);
    }

    /// <summary>A bag with a single stack shows that item's own effect, if it has one.</summary>
    private FxView? GetObjectFxView() =>
        (ResourceModel.Description.InteractBehaviour is { TakeLootInventory: true }
            && Loot?.Cells.Where(static cell => !cell.IsEmpty()).ToList() is [var only]
            ? only.Stack?.GetDescription().Drop?.OverrideFxView
            : null)
        ?? ResourceModel.Description.FxView;
}
