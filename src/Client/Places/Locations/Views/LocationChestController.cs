/*
 * Keeps a loot object's look, place and use in step with its model. Init hooks up the model's
 * events, joins the navigation and the location grid, and then moves the object to its place
 * through SetPosition, which tells both. Unlocking and new settings redraw the lock, while a
 * change of the inventory redraws only the contents. Some members throw before Init, but CheckUse
 * and ControllerTag answer without a model. Dispose gives up the events and both grids.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Shows a chest, crate or nest: closed or open, full or empty.</summary>
public class LocationChestController
    : ControllerBase, IUseTargetController, IUseTargetBehaviorDesignerConsumer, ILootableController, IDisposableController,
        IMetronomeFollower
{
    private BattleController? _battle;
    private LootObjectModel? _model;
    private NavMeshGridIntegrationObject? _navMeshGridObject;
    private GridPosition? _syncPos;
    private Quaternion _closedLid;
    /// <summary>
    /// Starts true, so a chest whose behaviour says nothing can be used whenever its model allows.
    /// </summary>
    private bool _useInteractEnabled = true;

    [Authored] public LocationChestContainer Container { get; private set; }

    public LootObjectModel LootModel => _model ?? throw NotInited();

    public LocationModel LocationEntity => Battle.Location;

    public int PrefabIndex => LootModel.PrefabIndex;

    /// <summary>
    /// An empty or missing requirement gives "loot", and so does a call before Init. Unlocking
    /// doesn't change the tag, as it goes by the description.
    /// </summary>
    public string ControllerTag => _model is { Description.UnlockRequirementStackId.Length: > 0 } ? "locked_chest" : "loot";

    public string UseTargetId => LootModel.Description.Id;

    public EntryPointContainer? EntryPointContainer => Container.EntryPointContainer;

    public IInventories? Loot => _model?.Inventories;

    public bool IsUnlocked => LootModel.UnlockModel.State;

    [NotAuthored] public BehaviorDesignerIntegrationObject? BehaviorTrees { get; private set; }

    private BattleController Battle => _battle ?? throw NotInited();

    /// <summary>Also puts it in its saved place.</summary>
    public virtual void Init(GameManager manager, BattleController battleController, LootObjectModel lootModel)
    {
        (_battle, _model) = (battleController, lootModel);
        Listen(lootModel, nameof(lootModel.Unlocked), OnLootModelUnlocked);
        Listen(lootModel, nameof(lootModel.OnApplyNewSettings), HandleApplyNewSettings);
        Listen(lootModel.Inventories, nameof(lootModel.Inventories.InventoryChanged), (IInventories _) => ShowContents());
        // Taken before ShowLock, which may already turn the lid open; afterwards the open angle
        // would be kept as the closed one.
        _closedLid = Container.ChestLidTransform?.LocalRotation ?? Quaternion.Identity;
        ShowLock();
        _navMeshGridObject = battleController.NavMeshGridIntegrator.IntegrateNavMeshGridComponents(Owner);
        if (Container.ColliderBounds is null)
            Stage.Log.Warning($"Object {Owner.Name} doesn't contains Resource Checker!", this);
        EntryPointContainer?.EntryTrigger?.Init(this);
        BehaviorTrees = manager.BehaviorDesignerManager.CreateBehaviorDesignerIntegrationObject(this, lootModel.Behaviour);
        _syncPos = battleController.LocationGrid.CreateFollowerPosition(this);
        // Last, since SetPosition skips the grid objects while they are null, and the place would
        // then not be passed on.
        MoveToModel();
    }

    /// <summary>Always that of loot, whatever its behaviour asks for.</summary>
    public int UseSprite => (int)UseSprites.LootSprite;

    public bool CheckUse() => _model is { CanUse: true } && _useInteractEnabled;

    /// <summary>Its behaviour can forbid the use.</summary>
    public void SetUseInteract(bool enable) => _useInteractEnabled = enable;

    public void SetUseSprite(int sprite)
    {
    }

    public void SetUseSpritePath(string? path)
    {
    }

    public void SetMetronome(CyclesMetronome? metronome) => BehaviorTrees?.SetMetronome(metronome);

    public void SetPosition(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        Transform.SetWorld(position, rotation);
        Transform.LocalScale = scale;
        EntryPointContainer?.UpdatePosition();
        _navMeshGridObject?.UpdateNavMeshPlacedPosition();
        // A chest detached in the live pool stays off the location grid, and setting a position
        // would enter it there again.
        if (!LootModel.CheckLivePoolDetached())
            _syncPos?.SetPosition(position);
    }

    public void SetNavMeshPlaced(bool placed) => _navMeshGridObject?.SetNavMeshPlaced(placed);

    /// <summary>
    /// Leaving the pool only returns it to the location grid; its place in the navigation is set
    /// apart from this, through SetNavMeshPlaced.
    /// </summary>
    public void SetPooledInLivePool(bool pooled)
    {
        if (!pooled)
        {
            _syncPos?.SetPosition(Transform.Position);
            return;
        }
        // Unplaced before the update, or the refreshed navigation would still count it in.
        SetNavMeshPlaced(false);
        Battle.UpdateNavMesh();
        _syncPos?.Reset();
    }

    public void SetSceneObjectActive(bool goEnabled) => this.SetActiveWithTrigger(EntryPointContainer?.EntryTrigger, goEnabled);

    public virtual void Dispose()
    {
        EndListening();
        _syncPos?.Reset();
        _navMeshGridObject?.RemoveNavMeshGridComponentsIntegration();
        EntryPointContainer?.EntryTrigger?.Dispose();
        BehaviorTrees?.RemoveIntegration();
        (_syncPos, _navMeshGridObject, BehaviorTrees) = (null, null, null);
    }

    private InvalidOperationException NotInited() => new($"{Owner.Path} shows no loot object.");

    private void MoveToModel()
    {
        var model = LootModel;
        SetPosition(Battle.LocationController.SnapTo(model.SnapMode, model.Position, model.Position.Y), Angles.FromEuler(model.Rotation),
            Vector3.One);
    }

    private void HandleApplyNewSettings()
    {
        ShowLock();
        MoveToModel();
        Battle.LocationController.UpdateControllerPosition(this);
        Battle.PlaceRecycled(_navMeshGridObject);
    }

    private void OnLootModelUnlocked()
    {
        ShowLock();
        // Without parts to swap only the lid turns, so the navigation keeps its shape; a single
        // opened or closed object is enough to go on.
        if (Container.OpenedObjects.Length + Container.ClosedObjects.Length == 0)
            return;
        // The open object may have another shape.
        _navMeshGridObject?.RemoveNavMeshGridComponentsIntegration();
        _navMeshGridObject = Battle.NavMeshGridIntegrator.IntegrateNavMeshGridComponents(Owner);
        // Placed before the update, so that the update takes in the new shape.
        SetNavMeshPlaced(true);
        Battle.UpdateNavMesh();
    }

    private void ShowLock()
    {
        Container.ChestLidTransform?.LocalRotation = IsUnlocked ? Angles.FromEuler(Container.ChestLidOpenRotation) : _closedLid;
        foreach (var part in Container.OpenedObjects)
            part.SetActive(IsUnlocked);
        foreach (var part in Container.ClosedObjects)
            part.SetActive(!IsUnlocked);
        ShowContents();
    }

    private void ShowContents()
    {
        var isEmpty = LootModel.Inventories.IsEmpty();
        Container.ObjectForHideInEmptyState?.SetActive(!isEmpty);
        // With HideIconOnEmptyState the default icon shows while there is loot, locked or not.
        // Otherwise it shows while locked, and after unlocking only if there is no empty icon to
        // take over.
        Container.MiniMapIconDefault?.SetActive(Container.HideIconOnEmptyState
            ? !isEmpty
            : !IsUnlocked || Container.MiniMapIconEmpty is null);
        // Unlocked with loot shows this icon, unlocked and empty the next one, and locked neither,
        // so the two never show together.
        Container.MiniMapIconUnlocked?.SetActive(IsUnlocked && !isEmpty);
        Container.MiniMapIconEmpty?.SetActive(IsUnlocked && isEmpty);
    }
}
