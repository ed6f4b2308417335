/*
 * Provides location histories, difficulties, weather, objects, triggers and landmarks, built on
 * first read and kept. The histories share their source with the version nodes, so a filter
 * decides which entries become histories, while a history receives the full set of entries to find
 * its versions in. CacheLocations later links the difficulties, map locations, histories and
 * placer managers; the other tables here get no linking from it.
 */
using Murvel.Model.Places;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <content>Locations and what stands and lives in them.</content>
public sealed partial class References
{
    /// <summary>The table also holds the nodes of the versions, which the histories read.</summary>
    public Descriptions<LocationHistoryDescription> LocationsHistories => field ??= Table(
        "locations",
        (id, entries) => new LocationHistoryDescription(id, entries.GetNode(id), entries, this),
        (id, entries) => LocationCommonDescription.IsLocationHistoryNode(entries.GetNode(id)));

    public LocationCommonDescription LocationCommon => field ??= Record<LocationCommonDescription>("location_common");

    public Descriptions<LocationDifficultyDescription> LocationDifficulties =>
        field ??= CreateDescriptions<LocationDifficultyDescription>("location_difficulties");

    public Descriptions<LocationDecorObjectView> LocationDecorObjectViews =>
        field ??= CreateDescriptions<LocationDecorObjectView>("location_decor_object_views");

    public Descriptions<WeatherDescription> Weather => field ??= CreateDescriptions<WeatherDescription>("weather");

    public Descriptions<PlacerManagerDescription> PlacerManagers =>
        field ??= CreateDescriptions<PlacerManagerDescription>("placer_managers");

    public Descriptions<LootObjectDescription> LootObjects => field ??= CreateDescriptions<LootObjectDescription>("loot_objects");

    public Descriptions<DragboxObjectDescription> DragboxObjects =>
        field ??= CreateDescriptions<DragboxObjectDescription>("dragbox_objects");

    public Descriptions<ZoneTriggerDescription> ZoneTriggerDescriptions =>
        field ??= CreateTypedDescriptions<ZoneTriggerDescription>("zone_triggers");

    public Descriptions<LocationLandmarkSubjectDescription> LocationLandmarkSubjects =>
        field ??= CreateDescriptions<LocationLandmarkSubjectDescription>("location_landmark_subjects");

    public Descriptions<LocationLandmarkDescription> LocationLandmarks =>
        field ??= CreateDescriptions<LocationLandmarkDescription>("location_landmarks");

    public Descriptions<ParkourMotionView> ParkourMotionViews => field ??= CreateDescriptions<ParkourMotionView>("parkour_motion_views");

    public CursedNexusDescription CursedNexus => field ??= Record<CursedNexusDescription>("cursed_nexus");

    /// <summary>
    /// The property has the same name as its type. C# permits this and tells the two apart by
    /// context, so the name can mean the loaded record or the class.
    /// </summary>
    public InvasionDescription InvasionDescription => field ??= Record<InvasionDescription>("invasion");

    public HuntDescription HuntDescription => field ??= Record<HuntDescription>("hunt");

    /// <summary>
    /// One pass covers four tables, including GlobalMapLocations, so the map's locations are linked
    /// here and not with the map events. The order is fixed: difficulties and map locations come
    /// before the histories, and the placer managers come last, so a later step can use the links
    /// made by an earlier one. A new step belongs after those whose links it reads.
    /// </summary>
    private void CacheLocations()
    {
        // These tables may be built at this moment if nothing has read them before, so a building
        // error can also show up during linking.
        Resolve(LocationDifficulties, difficulty => difficulty.CacheDependencies(this));
        Resolve(GlobalMapLocations, location => location.CacheDependencies(this));
        Resolve(LocationsHistories, history => history.CacheDependencies(this));
        Resolve(PlacerManagers, manager => manager.CacheDependencies(this));
    }
}
