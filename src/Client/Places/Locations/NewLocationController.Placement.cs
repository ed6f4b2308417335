/*
 * Places the layout's items and the model's objects in the scene, and answers questions about
 * ground, parents and entrances. Layout items become entrances, terrain stamps or decor; resources
 * and loot go through the handlers that also serve the model's events. CreateDecor and the view
 * factories share Instantiate for loading and copying. The longer passes are iterators, which do
 * nothing until they are advanced and pause whenever AcquireExecutionYield says so. The builder's
 * grid is kept in balance by pairing each box that a view blocks with a later release.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <content>Turns the layout and the model's objects into views, and finds their places.</content>
public sealed partial class NewLocationController
{
    /// <summary>Metres within which a global location looks for walkable ground.</summary>
    private const float SnapRange = 100;

    private readonly List<LocationEntrance> _entrances = [];

    public IReadOnlyList<LocationEntrance> Entrances => _entrances;

    /// <param name="yDisplacement">Metres above the ground, for the mode that keeps them.</param>
    public Vector3 SnapTo(SnapMode mode, Vector3 pos, float yDisplacement) => mode switch
    {
        SnapMode.NotSnap or SnapMode.SnapToFloor => pos,
        SnapMode.SnapWithDisplacement => LocationTerrain.SampleTerrain3(pos) + Vector3.UnitY * yDisplacement,
        SnapMode.SnapToTerrain when Description.Global => pos with { Y = Stage.Navigation.Nearest(pos, SnapRange)?.Y ?? pos.Y },
        SnapMode.SnapToTerrain => LocationTerrain.SampleTerrain3(pos),
        _ => throw new NotImplementedException(mode.ToString()),
    };

    /// <param name="ray">From the camera.</param>
    /// <param name="height">About that of the ground.</param>
    public Vector3 GroundUnder(Ray ray, float height)
    {
        // Crosses the ray with the given height, samples the ground there, and crosses the ray
        // again at the sampled height. A ray from (0, 10, 0) along (1, -1, 0) meets height 0 at x
        // = 10; if the ground there is at 2, the result is (8, 2, 0). That is a single correction,
        // so on uneven ground it is an estimate. The ray's origin stands in if the first crossing
        // fails, and the first point if the second does.
        var level = ray.AtHeight(height) ?? ray.Origin;
        return ray.AtHeight(SnapTo(SnapMode.SnapToTerrain, level, 0).Y) ?? level;
    }

    /// <summary>
    /// A position over no chunk, or over one without an object, falls back to the location's own
    /// transform.
    /// </summary>
    public SceneObject GetParent(Vector3 position, bool livePoolItem) => livePoolItem
        ? _locationContainer.LivePoolTransform.Owner
        : LocationTerrain.GetChunk(position.xz())?.Obj ?? _locationContainer.LocationTransform.Owner;

    public bool TryGetEntrance(NavigationMapEntranceDescription? entranceDescription, [NotNullWhen(true)] out LocationEntrance? result)
    {
        // The layout's entrances come first; a teleport is asked for its arrival place only if
        // none of them matches.
        result = _entrances.Find(entrance => entrance.Entrance == entranceDescription);
        result ??= Teleports.Find(teleport => teleport.Entrance == entranceDescription)?.GetLocationEntrance();
        return result is not null;
    }

    public void QueryEntrances(List<LocationEntrance> result, NavigationMapEntranceDescription entranceDescription) =>
        result.AddRange(_entrances.Where(entrance => entrance.Entrance == entranceDescription));

    /// <param name="snapToFloor">Gives the point on the built floor for a position.</param>
    public void SnapDecorToFloor(Func<Vector3, Vector3> snapToFloor)
    {
        // SnapTo returns such positions unchanged, so they reach the floor only here. Views
        // registered without a layout item are left alone.
        foreach (var (controller, item) in _controllers)
        {
            if (item is { SnapMode: SnapMode.SnapToFloor })
                controller.Transform.Position = snapToFloor(controller.Transform.Position);
        }
    }

    /// <summary>
    /// Tells the builder's grid which cells chests, resource objects and the location's own buildings stand on, and hides the decor
    /// under buildings.
    /// </summary>
    public void InitBuilderBlockedSlots()
    {
        var grid = Location.Builder.Grid;
        // The reset comes before any blocking, since everything is entered again below.
        grid.ResetLocationEditorBuildingGrid();
        foreach (var building in Location.Buildings.Values)
        {
            if (!building.AlignToGrid) // It covers no cells of its own, and its later tiers stand where it does.
                grid.PlaceOnLocationEditorBuildingGrid(building.GetWorldBounds(Description), -1);
        }
        if (Description.IsLocationDecorVisibilityEnabled)
            LocationDecorVisibility.Init(BattleController, ControllersOfType<LocationDecorController>(), Location);
        // The boxes remembered from before are no longer counted in the reset grid. If they
        // stayed, BlockSlots would first release them and add +1 to cells that nothing had
        // lowered.
        _blockedSlots.Clear();
        // Until this is set BlockSlots blocks nothing, so the loop below catches up on the views
        // registered earlier.
        _tracksBlockedSlots = true;
        foreach (var controller in _controllers.Keys)
            BlockSlots(controller);
    }

    /// <summary>Frees the builder's cells that a view has blocked, if it has.</summary>
    public void RemoveResourceFromBlockedSlots(ControllerBase controller)
    {
        // The box is forgotten as it is released, so a second call does nothing.
        if (_blockedSlots.Remove(controller, out var box))
            Location.Builder.Grid.PlaceOnLocationEditorBuildingGrid(box, +1);
    }

    /// <summary>Each view frees just what it has blocked, wherever and whenever it came to stand.</summary>
    internal void BlockSlots(ControllerBase controller)
    {
        // Releasing first makes repeated calls harmless: a chest moved from one box to another
        // gives +1 on the old and -1 on the new. A resource whose amount has fallen to 0 yields no
        // bounds, so its cells are just released.
        RemoveResourceFromBlockedSlots(controller);
        var bounds = controller switch
        {
            LocationChestController chest => chest.Container.ColliderBounds,
            LocationResourceController { ResourceModel.Amount: > 0 } resource => resource.Container.ColliderBounds,
            _ => null,
        };
        if (!_tracksBlockedSlots || bounds?.CalculateWorldBounds() is not { } box)
            return;
        Location.Builder.Grid.PlaceOnLocationEditorBuildingGrid(_blockedSlots[controller] = WorldBox.Between(box.Min, box.Max), -1);
    }

    private void FindEntrances()
    {
        foreach (var item in Layout.ItemsList)
        {
            if (item.GenItem is not EntranceGenItem { ItemType: ItemType.EntranceSlot } slot)
                continue;

            // The layout's Y doubles as the displacement: with SnapWithDisplacement, an item at Y
            // = 2 over ground at 5 ends up at 7.
            var position = SnapTo(slot.SnapMode, item.Postion, item.Postion.Y);
            _entrances.Add(
                new LocationEntrance(References.NavigationMapEntrances[slot.EntranceId], position, Angles.ToEuler(item.Rotation)));
        }
    }

    /// <summary>Pieces that only shape the ground get no object: their stamp is read off their template.</summary>
    private List<StampShape> PlaceTerrainMods()
    {
        var stamps = new List<StampShape>();
        // Each stamp is given the terrain item before it in the layout, even if that one had no
        // stamp itself.
        ItemGenResult? previous = null;
        foreach (var item in Layout.ItemsList.Where(static item => item.GenItem.ItemType == ItemType.TerrainMod))
        {
            var view = References.LocationDecorObjectViews[item.GenItem.ItemId];
            var template = Stage.Assets.Load<SceneObject>(view.Prefab);
            if (template?.Get<TerrainStamp>() is { } stamp)
                stamps.Add(new StampShape(stamp, item, previous));
            // A template can carry both a stamp and a decor view, and then yields both.
            if (template?.Get<LocationDecorController>() is not null)
                CreateDecor(view, item.Postion, item.Rotation, item);
            previous = item;
        }
        return stamps;
    }

    private IEnumerator PlaceDecorsAndInteractables()
    {
        foreach (var item in Layout.ItemsList.Where(static item => item.GenItem.ItemType == ItemType.Decor))
        {
            var position = SnapTo(item.GenItem.SnapMode, item.Postion, item.Postion.Y);
            CreateDecor(References.LocationDecorObjectViews[item.GenItem.ItemId], position, item.Rotation, item);
            if (AcquireExecutionYield())
                yield return null;
        }
    }

    private IEnumerator PlaceResourcesAndLoots()
    {
        var sample = TimeSample.Get("LocationController PlaceResources PlaceLoots time ", 0);
        // The copied list lets the model add or remove objects during a pause without breaking the
        // loop. An object that got its view from an event meanwhile is skipped by the handler.
        foreach (var resource in Location.ResourceObjects.ToList())
        {
            HandleResourceObjectCreated(resource);
            if (AcquireExecutionYield())
                yield return null;
        }
        foreach (var loot in Location.LootObjects.GetValues().ToList())
        {
            HandleLootObjectCreated(loot);
            if (AcquireExecutionYield())
                yield return null;
        }
        sample.Finish();
    }

    private LocationDecorController? CreateDecor(LocationDecorObjectView view, Vector3 position, Quaternion rotation, ItemGenResult? item)
    {
        // Decor without a layout item fails this pattern too, so it hangs on the location's
        // transform and not on a chunk.
        var scrolls = item is { GenItem: { DetachFromChunk: false, ItemType: not ItemType.TerrainMod } };
        var parent = scrolls ? GetParent(position, livePoolItem: false) : _locationContainer.LocationTransform.Owner;
        if (Instantiate<LocationDecorController>(view.Prefab, view.Id, parent, position) is not { } decor)
            return null;
        RegisterController(decor, item?.GenItem);
        decor.Init(GameManager, BattleController, Location, view, item?.GenItem);
        decor.SetPosition(position, rotation, item?.Scale ?? Vector3.One);
        decor.SetNavMeshPlaced(true);
        // Registration ran before the decor was placed, so a use target's grid position has to be
        // taken again from its final entry point.
        UpdateControllerPosition(decor);
        return decor;
    }

    /// <summary>Null, with an error in the log, when the template can't be loaded or lacks the view.</summary>
    private T? Instantiate<T>(string? address, string id, SceneObject parent, Vector3 position) where T : Component
    {
        if (!string.IsNullOrEmpty(address) && Stage.Assets.Load<T>(address) is { } template)
        {
            // Decor is copied afresh each time; other views come from the cache when the player's
            // experiment is on.
            var isCached = template is not LocationDecorController && BattleController.Player.Experiments.CrossBattleResourceCache;
            var copy = isCached
                ? ResourcesCache.CreateInstanceUsingCache(address, position, Quaternion.Identity, parent)
                : template.Owner.Copy(parent, position, Quaternion.Identity);
            return copy?.Get<T>();
        }

        // Add returns false for an id that is already in the set, so each id is logged once
        // however many objects lack a view.
        if (_withoutView.Add(id))
            Stage.Log.Error($"'{id}' is left without a view: it has no template with a {typeof(T).Name}", this);
        return null;
    }
}
