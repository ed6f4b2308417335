using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A border all around a location, through which the player leaves it.</summary>
public sealed class LocationLeaveBorderDescription(RawNode node, References references)
{
    private readonly string _routeId = node.GetId<NavigationMapRouteDescription>("route_id");

    public NavigationMapRouteDescription? Route { get; private set; }

    public LocationDecorObjectView? LeaveBorderSegmentView { get; } =
        references.LocationDecorObjectViews.GetByKeyIfContains(node, "location_decor_id");

    /// <summary>The scene builds no other kind.</summary>
    public bool BasedOnChunkGridLegacy { get; } = node.GetBool("based_on_chunk_grid_legacy");

    /// <summary>How far inside the chunk grid it stands.</summary>
    public float PaddingInChunks { get; } = node.GetFloat("padding_in_chunks");

    public void CacheDependencies(References loaded) => Route = _routeId.Length > 0 ? loaded.NavigationMapRoutes[_routeId] : null;
}
