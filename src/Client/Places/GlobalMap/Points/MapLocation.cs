using Murvel.Client.Core;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Names the place for which a point of the scene stands.</summary>
public sealed class MapLocation : ControllerBase
{
    /// <summary>The id of a place of the design data, or <see cref="GlobalMapLocationPointsContainer.Wagon"/>.</summary>
    [Authored] public string LocationId { get; private set; }

    [Authored] public GlobalMapLocationPointContainer PointContainer { get; private set; }
}
