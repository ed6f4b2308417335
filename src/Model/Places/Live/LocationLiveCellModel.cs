/*
 * Keeps one cell's layers together with their saved data. The constructor restores the saved
 * layers, and GetOrCreateLiveCellLayer adds one when a candidate of a new placer group falls into
 * the cell. Both go through AddLayer, which fills the lookup and LayerList alike, so the two
 * always hold the same layers.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>One square of the live grid, with a layer for each placer manager that has candidates in it.</summary>
public sealed class LocationLiveCellModel
{
    private readonly LocationLiveCellData _data;
    private readonly LocationLiveCells _cells;
    private readonly LocationLive _live;
    private readonly LocationModel _location;
    private readonly World _world;
    private readonly Dictionary<LocationLivePlacerGroup, LocationLiveCellLayerModel> _layers = [];

    public LocationLiveCellModel(
        string instanceId, LocationLiveCellData data, LocationLiveCells cells, LocationLive live, LocationModel location, World world)
    {
        InstanceId = instanceId;
        _data = data;
        _cells = cells;
        _live = live;
        _location = location;
        _world = world;
        // The fields must be set before this loop, since each new layer reads StartTs through
        // _cells. An entry whose manager is no longer known gets no layer but stays in the data.
        foreach (var (managerId, saved) in data.Layers)
        {
            if (world.References.PlacerManagers.TryGetValue(managerId, out var manager))
                AddLayer(live.PlacerGroups.GetOrCreatePlacerGroup(manager), saved);
        }
    }

    public string InstanceId { get; }

    /// <summary>The centre.</summary>
    public Vector3 Position => _data.Position.GetVector3();

    public List<LocationLiveCellLayerModel> LayerList { get; } = [];

    internal double StartTs => _cells.StartTs;

    /// <summary>
    /// The new entry goes into the saved data and into the layer as one object, so the times that
    /// the layer writes later are saved without another step.
    /// </summary>
    public LocationLiveCellLayerModel GetOrCreateLiveCellLayer(LocationLivePlacerGroup group) =>
        _layers.GetValueOrDefault(group)
        ?? AddLayer(group, _data.Layers[group.PlacerManagerDescription.Id] = new LocationLiveCellLayerData());

    public bool TryGetLiveCellLayer(LocationLivePlacerGroup group, [NotNullWhen(true)] out LocationLiveCellLayerModel? layer) =>
        _layers.TryGetValue(group, out layer);

    /// <summary>
    /// A group may be added only once; a second layer for it would throw.
    /// </summary>
    private LocationLiveCellLayerModel AddLayer(LocationLivePlacerGroup group, LocationLiveCellLayerData saved)
    {
        var layer = new LocationLiveCellLayerModel(saved, group, this, _live, _location, _world);
        _layers.Add(group, layer);
        LayerList.Add(layer);
        return layer;
    }
}
