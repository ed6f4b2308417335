/*
 * Extends an item with the id of a route, kept under "route_id".
 */
using Murvel.Shared.Factories;

namespace Murvel.Tools.Editing;

/// <summary>An exit.</summary>
[TypeKey<GenNodeComponentDescrView>("route")]
public sealed class RouteGenItemDescrView : GenItemDescrView
{
    [DescrKey("route_id", Always = true)]
    public string RouteId { get; set; } = "";
}
