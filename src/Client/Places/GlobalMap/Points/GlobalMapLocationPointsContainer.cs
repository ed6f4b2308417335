using System.Diagnostics.CodeAnalysis;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>The points of the scene by the ids of their places. The check of the content sees to it that every place has one.</summary>
public sealed class GlobalMapLocationPointsContainer : ControllerBase
{
    /// <summary>The point that goes to wherever the wagon stands.</summary>
    public const string Wagon = "wagon";

    private readonly Dictionary<string, GlobalMapLocationPointContainer> _locationsDictionary = [];

    [Authored] public MapLocation[] LocationPoints { get; private set; } = [];

    public void Init(References references)
    {
        var locations = references.GlobalMapLocations;
        foreach (var point in LocationPoints)
        {
            _locationsDictionary[point.LocationId] = point.PointContainer;
            if (point.LocationId != Wagon && !locations.ContainsKey(point.LocationId)
                && !locations.Values.Any(location => location.CustomMarkerId == point.LocationId))
                Stage.Log.Error($"ReferenceValidation: error global map point id have no reference. point \"{point.LocationId}\"", this);
        }
    }

    public bool Contains(string id) => _locationsDictionary.ContainsKey(id);

    public bool TryGet(string id, [NotNullWhen(true)] out GlobalMapLocationPointContainer? point) => _locationsDictionary.TryGetValue(id, out point);

    public GlobalMapLocationPointContainer Get(string id) =>
        TryGet(id, out var point) ? point : throw new InvalidOperationException($"The world map has no point '{id}'.");
}
