/*
 * Provides the map's locations, points, events, routes and transport, built on first read and then
 * kept. Some values rest on others: the distances need the region links, which in turn need the
 * points, and reading the last of these builds the rest without any set-up call. Events reach the
 * rest of the model in two ways: GetQuestEventsByLocation indexes the quest-bound ones by location
 * id for the linking of quests, and CacheGlobalMapEventId writes the event's id back into its
 * locations.
 */
using Murvel.Model.Places;

namespace Murvel.Model.Core;

/// <content>The map and the ways across it.</content>
public sealed partial class References
{
    public GlobalMapCommonDescription GlobalMapCommon => field ??= Record<GlobalMapCommonDescription>("global_map_common");

    public Descriptions<GlobalMapLocationCoordsDescription> GlobalMapLocationCoords =>
        field ??= CreateDescriptions<GlobalMapLocationCoordsDescription>("global_map_locations_coords");

    public Descriptions<GlobalMapLocationDescription> GlobalMapLocations =>
        field ??= CreateDescriptions<GlobalMapLocationDescription>("global_map_locations");

    public Descriptions<GlobalMapPointDescription> GlobalMapPoints =>
        field ??= CreateDescriptions<GlobalMapPointDescription>("global_map_points");

    /// <summary>
    /// Computed from the points table and not read from a source of its own, so the first read also
    /// builds GlobalMapPoints.
    /// </summary>
    public GlobalMapRegionLinks GlobalMapRegionLinks => field ??= new(GlobalMapPoints);

    /// <summary>
    /// The links are fetched inside the builder, so they are created while the distances record is
    /// being built, and an error in the points can surface from here.
    /// </summary>
    public GlobalMapDistances GlobalMapDistances =>
        field ??= Record("global_map_distances", node => new GlobalMapDistances(node, GlobalMapRegionLinks));

    public Descriptions<GlobalMapEventGroupDescription> GlobalMapEventGroups =>
        field ??= CreateTypedDescriptions<GlobalMapEventGroupDescription>("global_map_event_groups");

    /// <summary>
    /// A typed table can mix subclasses of its element type; GetQuestEventsByLocation relies on
    /// this when it picks out the quest-bound events with OfType.
    /// </summary>
    public Descriptions<GlobalMapEventDescription> GlobalMapEvents =>
        field ??= CreateTypedDescriptions<GlobalMapEventDescription>("global_map_events");

    public Descriptions<NavigationMapEntranceDescription> NavigationMapEntrances =>
        field ??= CreateDescriptions<NavigationMapEntranceDescription>("navigation_map_entrances");

    public Descriptions<NavigationMapRouteDescription> NavigationMapRoutes =>
        field ??= CreateDescriptions<NavigationMapRouteDescription>("navigation_map_routes");

    public NavigationMapDescription NavigationMap => field ??= Record<NavigationMapDescription>("navigation_map");

    /// <summary>
    /// The source is read as a table, but Only reduces it to one description, so callers need no
    /// id.
    /// </summary>
    public LoadingTipsDescription LoadingTips => field ??= Only(CreateDescriptionsAsNodeList<LoadingTipsDescription>("loading_tips"));

    public WagonDescription WagonDescription => field ??= Record<WagonDescription>("wagon");

    public TransportDescription Transport => field ??= Record<TransportDescription>("transport");

    public TransportView TransportView => field ??= Record<TransportView>("transport_views");

    /// <summary>The events that last as long as a quest, by the id of each map location at which they may run.</summary>
    public ILookup<string, QuestSubjectGlobalMapEventDescription> GetQuestEventsByLocation() => GlobalMapEvents.Values
        .OfType<QuestSubjectGlobalMapEventDescription>()
        .SelectMany(mapEvent => mapEvent.Locations, (mapEvent, location) => (location.Id, Event: mapEvent))
        .ToLookup(pair => pair.Id, pair => pair.Event);

    /// <summary>
    /// Gives a location entry the way back to the event that lists it. In the pass order this comes
    /// after CacheQuests, so the linking of quests cannot count on GlobalMapEventId being set; it
    /// gets its events from the lookup instead.
    /// </summary>
    private void CacheGlobalMapEventId() => Resolve(GlobalMapEvents, mapEvent =>
    {
        foreach (var location in mapEvent.Locations)
            location.GlobalMapEventId = mapEvent.Id;
    });
}
