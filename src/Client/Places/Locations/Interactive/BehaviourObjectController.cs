/*
 * Connects a piece of decor to behaviour trees, which steer it through the public setters and read
 * zone events from a queue. Init finds the description by the view's id, then creates the trees at
 * once or leaves that to the first zone event, and last arranges the metronome that paces them.
 * Player detection and zone triggers both feed the queue, which exists only while
 * EnableTriggerEvents has it on. The nav mesh methods change walkable ground, and rebuild it only
 * when asked.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>Decor whose logic is a behaviour tree. It can't be used until the tree says so.</summary>
public class BehaviourObjectController
    : InteractibleObjectController, IUseTargetBehaviorDesignerConsumer, IUseTargetDetectionUpdatable, IMetronomeFollower
{
    /// <summary>Null while the tree doesn't ask for them.</summary>
    private Queue<(CharacterModel Character, bool Enter)>? _zoneTriggerEvents;

    /// <summary>
    /// Kept here as well as in the trees, because it may be set before they exist; CreateTrees then
    /// hands it on.
    /// </summary>
    private CyclesMetronome? _currentMetronome;
    private bool _useInteractEnabled;
    private bool _playerDetectionTrigger;

    /// <summary>Null when the design data has none for its view.</summary>
    [NotAuthored] public BehaviourObjectDescription? Description { get; private set; }

    [NotAuthored] public BehaviorDesignerIntegrationObject? BehaviorTrees { get; private set; }

    [NotAuthored] public int UseSprite { get; private set; }

    [NotAuthored] public string? UseSpritePath { get; private set; }

    public override string ControllerTag => "behavior_designer";

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        Description = location.References.BehaviourObjects.GetValueOrDefault(view.Id);
        if (Description is null)
        {
            // Without a description no trees, zone listener or metronome are set up, though the
            // base is initialised already. ProcessUseContact then returns false.
            Stage.Log.Error($"BehaviourObjectController: behaviour_object_id \"{view.Id}\" not found", this);
            return;
        }

        var zone = FindTreeZone(Container.ZoneTriggerEventManager?.ZoneTriggerHandler);
        Listen(zone, nameof(BehaviorDesignerZoneTriggerHandler.OnZoneTriggered), OnZoneTriggered);
        // Trees start now unless the zone asks for them on trigger; decor without a tree zone
        // therefore gets them here as well.
        if (zone?.Description is not BehaviorDesignerZoneTriggerDescription { CreateBehaviourOnTrigger: true })
            CreateTrees();
        // Objects that run without the grid take the engine's fast metronome; the others get a
        // follower position from the location grid.
        if (Description.ExecuteWithoutGrid)
            SetMetronome(manager.Engine?.FastMetronome);
        else
            SetSyncPosition(battleController.LocationGrid.CreateFollowerPosition(this));
    }

    public override void Dispose()
    {
        (_zoneTriggerEvents, _playerDetectionTrigger) = (null, false);
        // The trees are detached while the decor is still initialised, before the base disposes
        // it.
        BehaviorTrees?.RemoveIntegration();
        BehaviorTrees = null;
        base.Dispose();
    }

    public override bool CheckUse() => _useInteractEnabled;

    public void SetUseInteract(bool enabled) => _useInteractEnabled = enabled;

    public void SetUseSprite(int sprite) => UseSprite = sprite;

    public void SetUseSpritePath(string? path) => UseSpritePath = path;

    public void SetMetronome(CyclesMetronome? metronome)
    {
        _currentMetronome = metronome;
        BehaviorTrees?.SetMetronome(metronome);
    }

    public Vector3 GetBehaviorObjectPosition() => this.GetOrigin().Position;

    public bool ProcessUseContact(bool start, bool detach)
    {
        if (!IsInited || Description is not { UsePlayerDetectionTrigger: true, PlayerDetectionTriggerRadius: var radius })
            return false;

        // Measured from the decor's origin with the radius of the description. A detach counts as
        // out of range, so a player who was inside leaves an exit event behind.
        SetPlayerDetectionTrigger(!detach && BattleController.Player.Character.Position.IsInRange(GetBehaviorObjectPosition(), radius));
        return !detach;
    }

    public void SetPlayerDetectionTrigger(bool enter)
    {
        // Only changes pass, so enter and exit alternate in the queue however often contacts are
        // updated.
        if (enter == _playerDetectionTrigger)
            return;

        _playerDetectionTrigger = enter;
        // The flag changes even while the queue is off; such a change isn't queued later, but
        // CheckPlayerDetectionTrigger still tells it.
        _zoneTriggerEvents?.Enqueue((BattleController.Player.Character, enter));
    }

    public bool CheckPlayerDetectionTrigger() => _playerDetectionTrigger;

    /// <summary>Disabling drops the events that weren't read.</summary>
    public void EnableTriggerEvents(bool enable) => _zoneTriggerEvents = enable ? _zoneTriggerEvents ?? new() : null;

    /// <summary>Takes the oldest.</summary>
    public bool HasScheduledZoneTriggerEvents(out CharacterModel? character, out bool enter)
    {
        (character, enter) = _zoneTriggerEvents is { Count: > 0 } events ? events.Dequeue() : default;
        // An empty or disabled queue gives the default pair, whose null character means that there
        // was no event. Reading removes the event, so with two queued the third call returns
        // false.
        return character is not null;
    }

    public void ChangeNavMeshPlaced(bool placed, bool updateNavMesh)
    {
        if (NavMeshGridObject is null)
            return;

        SetNavMeshPlaced(placed);

        // A volume that was added since isn't placed yet, whatever the decor as a whole is.
        NavMeshGridObject.SetNavMeshPlaced(placed);
        // Passing false lets a caller make several changes and pay for one rebuild at the end.
        if (updateNavMesh)
            BattleController.UpdateNavMesh();
    }

    /// <summary>Makes or changes a box in which nobody may walk. It counts once it is placed.</summary>
    public void SetNavMeshVolume(string objectName, Vector3 center, Vector3 size)
    {
        // The object name is the key: a known name has its box moved and resized instead of
        // getting a second one. No rebuild is requested on either path.
        if (NavMeshGridObject?.FindNavMeshCompositeByGameObjectName(objectName) is { } known)
        {
            if (known.Get<NavMeshGridModifierVolume>() is { } box)
                (box.Center, box.Size) = (center, size);
            known.UpdateNavMeshPlacedPosition();
            return;
        }

        var volume = NavMeshGridIntegrator.CreateNavMeshGridVolumeObjectRuntime(objectName, Owner, center, size);
        // The first volume has no grid object to join, so one is initialised after the volume is
        // created under the owner; later volumes are added to the existing one.
        if (NavMeshGridObject is null)
            InitNavMeshGridObject();
        else
            BattleController.NavMeshGridIntegrator.AddNavMeshGridCompositeToExistingObject(NavMeshGridObject, volume);
    }

    public void RemoveNavMeshVolume(string objectName, bool updateNavMesh)
    {
        // Unknown names and refused removals end here, before anything is destroyed or rebuilt.
        if (NavMeshGridObject?.FindNavMeshCompositeByGameObjectName(objectName) is not { } volume
            || !NavMeshGridObject.RemoveNavMeshGridComposite(volume, dispose: true))
            return;

        volume.Owner.Destroy();
        if (updateNavMesh)
            BattleController.UpdateNavMesh();
    }

    /// <summary>The item as the class that this kind of object needs; any other is an error.</summary>
    protected T? Expect<T>(GenItem? genItem) where T : GenItem
    {
        // Null passes without an error and is returned as null, so callers must still check the
        // result.
        if (genItem is not (null or T))
            Stage.Log.Error($"Bad initParams for {Owner.Name}, params type {genItem.GetType()}, while expecting {typeof(T).Name}", this);
        return genItem as T;
    }

    /// <summary>
    /// Searches nested composites depth first and returns the first tree zone, or null if there is
    /// none.
    /// </summary>
    private static BehaviorDesignerZoneTriggerHandler? FindTreeZone(ZoneTriggerHandler? handler) =>
        handler is CompositeZoneTriggerHandler composite
            ? composite.Handlers.Select(FindTreeZone).FirstOrDefault(static found => found is not null)
            : handler as BehaviorDesignerZoneTriggerHandler;

    private void CreateTrees()
    {
        BehaviorTrees = GameManager.BehaviorDesignerManager.CreateBehaviorDesignerIntegrationObject(this, Description?.Behaviour);
        BehaviorTrees?.SetMetronome(_currentMetronome);
    }

    private void OnZoneTriggered(CharacterModel character, bool enter)
    {
        // Trees come before the event is queued: creating them may switch the queue on, and the
        // event that woke them would otherwise be lost.
        if (BehaviorTrees is null)
            CreateTrees();
        _zoneTriggerEvents?.Enqueue((character, enter));
    }
}
