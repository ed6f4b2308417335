using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>An exit, which takes the player along a route of the navigation map.</summary>
[TypeKey<GenNodeComponent>("route")]
public sealed class RouteGenItem(RawNode descrNode, GenNode node) : GenItem(descrNode, node)
{
    public string RouteId { get; } = descrNode.GetString("route_id");
}
