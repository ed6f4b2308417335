/*
 * Holds the registry of views and moves them between three states: registered in the location,
 * parked under the live pool, or destroyed. Registering ties a view to its model and, for a use
 * target, to a grid position; unregistering undoes this and frees the builder's cells. The model's
 * events create and remove views through the same public methods, but leave alone objects that are
 * attached to the live pool. DisposeViews ends the life of them all and empties the lookups.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <content>The views that stand in the location, and how they follow the model's objects.</content>
public sealed partial class NewLocationController
{
    /// <summary>
    /// Keeps the order of registration, on which ControllersOfType relies. The value is the layout
    /// item behind a view, or null if it was registered without one.
    /// </summary>
    private readonly OrderedDictionary<ControllerBase, GenItem?> _controllers = [];
    /// <summary>
    /// Finds the view of a resource or loot object; other views have no model and don't appear
    /// here.
    /// </summary>
    private readonly Dictionary<LocationObjectModel, ControllerBase> _objectViews = [];
    /// <summary>
    /// Holds use targets that had an entry point container when they were registered.
    /// </summary>
    private readonly Dictionary<IUseTargetController, UseTargetCategorizedGridPosition> _useTargetPositions = [];
    /// <summary>
    /// The box exactly as it was blocked, since the view's bounds may have changed by the time it
    /// is released.
    /// </summary>
    private readonly Dictionary<ControllerBase, WorldBox> _blockedSlots = [];
    private readonly HashSet<string> _withoutView = [];
    private bool _tracksBlockedSlots;

    [NotAuthored] public List<IUseTargetController> UseTargets { get; } = [];

    /// <summary>The exits, which enter and remove themselves.</summary>
    [NotAuthored]
    public List<LocationRouteDecorController> Routes { get; } = [];

    /// <summary>Where teleports arrive; they enter and remove themselves.</summary>
    [NotAuthored]
    public List<TeleportTargetController> Teleports { get; } = [];

    private CrossSceneResourcesCache ResourcesCache => GameManager.AssetManager.CrossSceneResourcesCache;

    public void RegisterController(ControllerBase controller, GenItem? genItem = null)
    {
        // Views are cleaned up through IDisposableController. One that implements IDisposable is
        // reported, but still registered.
        if (controller is IDisposable)
        {
            DevelopmentBuild.Error(
                $"LocationController: object {controller.Owner.Name} of type {controller.GetType().Name} implements IDisposable. "
                + "It must not be used for life-cycle operations");
        }

        // Add throws for a view that is already registered, so it has to be unregistered before it
        // can enter again.
        _controllers.Add(controller, genItem);
        if (ModelOf(controller) is { } model)
            _objectViews[model] = controller;
        if (controller is IUseTargetController target)
            RegisterUseTargetLookup(target);
    }

    public void UnregisterController(ControllerBase controller)
    {
        // A view that isn't registered is ignored, so unregistering twice does no harm.
        if (!_controllers.Remove(controller))
            return;
        if (ModelOf(controller) is { } model)
            _objectViews.Remove(model);
        if (controller is IUseTargetController target)
            UnregisterUseTargetLookup(target);
        RemoveResourceFromBlockedSlots(controller);
    }

    public void UpdateControllerPosition(ControllerBase controller)
    {
        if (controller is IUseTargetController target)
            UpdateUseTargetPosition(target);
        // A view parked in the pool isn't registered, and so blocks no cells when its position is
        // updated.
        if (_controllers.ContainsKey(controller))
            BlockSlots(controller);
    }

    public void RegisterRouteController(LocationRouteDecorController route) => Routes.Add(route);

    public void UnregisterRouteController(LocationRouteDecorController route) => Routes.Remove(route);

    public void RegisterTeleportController(TeleportTargetController teleport) => Teleports.Add(teleport);

    public void UnregisterTeleportController(TeleportTargetController teleport) => Teleports.Remove(teleport);

    /// <summary>In the order in which they were registered.</summary>
    public IEnumerable<T> ControllersOfType<T>() => _controllers.Keys.OfType<T>();

    public bool CheckControllerRegisteredInLocation(ControllerBase controller) => _controllers.ContainsKey(controller);

    /// <summary>One without entry points is listed, but has no place on the grid.</summary>
    public void RegisterUseTargetLookup(IUseTargetController target)
    {
        UseTargets.Add(target);
        if (target.EntryPointContainer is null)
            return;
        // The entry has to be in the dictionary before the update below, which looks it up there.
        _useTargetPositions.Add(target, BattleController.LocationGrid.CreateUseTargetPosition(target));
        UpdateUseTargetPosition(target);
    }

    public void UnregisterUseTargetLookup(IUseTargetController target)
    {
        UseTargets.Remove(target);
        if (_useTargetPositions.Remove(target, out var position))
            position.Reset();
    }

    public void UpdateUseTargetPosition(IUseTargetController target)
    {
        // Without an origin the target keeps the grid position that it had.
        if (_useTargetPositions.TryGetValue(target, out var position) && target.EntryPointContainer?.Origin is { } origin)
            position.SetPosition(origin.Position);
    }

    public bool TryGetUseTargetGripPosition(IUseTargetController target,
        [NotNullWhen(true)] out UseTargetCategorizedGridPosition? position) =>
        _useTargetPositions.TryGetValue(target, out position);

    /// <summary>
    /// Null if the model is null, has no view, or has one that was destroyed.
    /// </summary>
    public LocationResourceController? GetResourceController(ResourceObjectModel? model) => ViewOf(model) as LocationResourceController;

    public LocationChestController? FindLootObject(LootObjectModel? model) => ViewOf(model) as LocationChestController;

    /// <summary>The view of an object that waits in the live pool is parked there, unregistered.</summary>
    public LocationResourceController? CreateResourceObjectView(ResourceObjectModel model)
    {
        // A prefab index out of range gives a null address, which Instantiate reports before it
        // returns null.
        var (address, isPooled) = (model.Description.Prefabs.ElementAtOrDefault(model.PrefabIndex), model.CheckLivePoolDetached());
        if (Instantiate<LocationResourceController>(address, model.Description.Id, GetParent(model.Position, isPooled),
            model.Position) is not { } view)
            return null;
        // Init has to precede Enter, because registration reads the model from the view to fill
        // the lookup.
        view.Init(GameManager, BattleController, model);
        view.SetNavMeshPlaced(!isPooled);
        if (!isPooled)
            Enter(view);
        return view;
    }

    /// <inheritdoc cref="CreateResourceObjectView"/>
    public LocationChestController? CreateLootObjectView(LootObjectModel model)
    {
        var (address, isPooled) = (model.Description.Prefabs.ElementAtOrDefault(model.PrefabIndex), model.CheckLivePoolDetached());
        if (Instantiate<LocationChestController>(address, model.Description.Id, GetParent(model.Position, isPooled),
            model.Position) is not { } view)
            return null;
        view.Init(GameManager, BattleController, model);
        view.SetNavMeshPlaced(!isPooled);
        if (!isPooled)
            Enter(view);
        return view;
    }

    public void PlaceResourceObjectViewToLocationController(LocationResourceController view)
    {
        // The view comes from the pool's transform, so it gets the parent for its model's position
        // before it enters.
        view.Owner.SetParent(GetParent(view.ResourceModel.Position, livePoolItem: false));
        Enter(view);
    }

    public void PlaceLootObjectViewToLocationController(LocationChestController view)
    {
        view.Owner.SetParent(GetParent(view.LootModel.Position, livePoolItem: false));
        // The view may be registered already, and entering it again would throw.
        if (!_controllers.ContainsKey(view))
            Enter(view);
    }

    /// <summary>What was gathered to the end keeps its view, which has yet to fall and leaves a stump; an emptied bag doesn't.</summary>
    public void RemoveResourceObjectView(LocationResourceController view)
    {
        var model = view.ResourceModel;
        // A tree with amount 0 that isn't detached to the pool stays registered and keeps its
        // view. A bag at 0 that takes a loot inventory is destroyed, as is a resource removed with
        // some amount left. A detached one is parked, whatever its amount.
        if (model.CheckLivePoolDetached() || model.Amount > 0 || model.Description.InteractBehaviour is { TakeLootInventory: true })
            Leave(view, model.CheckLivePoolDetached());
    }

    public void RemoveLootObjectView(LocationChestController view) => Leave(view, view.LootModel.CheckLivePoolDetached());

    /// <summary>Decor that no layout has placed: at its natural size, and not snapped to the ground.</summary>
    public LocationDecorController? CreateLocationDecorObject(string objectId, Vector3 position, Quaternion rotation) =>
        CreateDecor(References.LocationDecorObjectViews[objectId], position, rotation, null);

    public void RemoveLocationDecorObject(LocationDecorController decor) => Leave(decor, toPool: false);

    private static LocationObjectModel? ModelOf(ControllerBase controller) => controller switch
    {
        LocationResourceController resource => resource.ResourceModel,
        LocationChestController chest => chest.LootModel,
        _ => null,
    };

    /// <summary>
    /// An entry can outlive its scene object, so a destroyed view counts as none.
    /// </summary>
    private ControllerBase? ViewOf(LocationObjectModel? model) =>
        model is not null && _objectViews.TryGetValue(model, out var view) && view.Alive() ? view : null;

    private void Enter(ControllerBase view)
    {
        RegisterController(view);
        // Registering alone blocks no cells; this call does, once the view is in the registry.
        UpdateControllerPosition(view);
    }

    private void Leave<T>(T view, bool toPool) where T : ControllerBase, IDisposableController
    {
        // Done first for both ways out, while the view still has its model and can be found in the
        // lookups.
        UnregisterController(view);
        if (toPool)
        {
            // A parked view is neither disposed nor destroyed, so it can be placed in the location
            // again.
            view.Owner.SetParent(_locationContainer.LivePoolTransform.Owner);
            return;
        }
        view.Dispose();
        // The cache has to let go of the instance before it is destroyed, or it would be left
        // holding a dead object.
        ResourcesCache.FastForgetInstanceWithSceneUnloading(view.Owner);
        view.Owner.Destroy();
    }

    private void ListenToObjects(LocationModel location)
    {
        Listen(location.ResourceObjects, nameof(location.ResourceObjects.OnCreated), HandleResourceObjectCreated);
        Listen(location.ResourceObjects, nameof(location.ResourceObjects.OnPreRemoved), HandleResourceObjectPreRemoved);
        Listen(location.LootObjects, nameof(location.LootObjects.OnCreated), HandleLootObjectCreated);
        Listen(location.LootObjects, nameof(location.LootObjects.OnPreRemoved), HandleLootObjectPreRemoved);
    }

    // The live pool shows and hides the objects that it has lent.
    private void HandleResourceObjectCreated(ResourceObjectModel model)
    {
        // The loading pass and the creation event can both bring the same object; the lookup check
        // keeps it from getting two views. A resource with nothing left gets none.
        if (!model.CheckLivePoolAttached() && model.Amount > 0 && !_objectViews.ContainsKey(model))
            CreateResourceObjectView(model);
    }

    private void HandleResourceObjectPreRemoved(ResourceObjectModel model)
    {
        if (!model.CheckLivePoolAttached() && GetResourceController(model) is { } view)
            RemoveResourceObjectView(view);
    }

    private void HandleLootObjectCreated(LootObjectModel model)
    {
        if (!model.CheckLivePoolAttached() && !_objectViews.ContainsKey(model))
            CreateLootObjectView(model);
    }

    private void HandleLootObjectPreRemoved(LootObjectModel model)
    {
        if (!model.CheckLivePoolAttached() && FindLootObject(model) is { } view)
            RemoveLootObjectView(view);
    }

    private void DisposeViews()
    {
        // The list is copied so that a view may unregister itself while it is disposed. Views
        // already destroyed are skipped.
        foreach (var controller in _controllers.Keys.Where(static controller => controller.Alive()).ToList())
        {
            (controller as IDisposableController)?.Dispose();
            ResourcesCache.FastForgetInstanceWithSceneUnloading(controller.Owner);
            controller.Owner.Destroy();
        }

        // Parked views aren't in the registry, so the loop above misses them and the cache is told
        // about them here. Children with a CharacterContainer are passed over.
        var pool = _locationContainer.LivePoolTransform.Owner;
        foreach (var parked in pool.Children.Where(static view => view.Get<CharacterContainer>() is null))
            ResourcesCache.FastForgetInstanceWithSceneUnloading(parked);
        // The views above weren't unregistered one by one, so their grid positions are reset here,
        // before the dictionary is emptied.
        foreach (var position in _useTargetPositions.Values)
            position.Reset();
        _controllers.Clear();
        _objectViews.Clear();
        _useTargetPositions.Clear();
        _blockedSlots.Clear();
        _entrances.Clear();
        UseTargets.Clear();
    }
}
