/*
 * Links the built records by running the passes in their listed order, so moving an entry can make
 * a later pass read links that are not there yet.
 */
namespace Murvel.Model.Core;

/// <content>The linking of records, once all tables are built.</content>
public sealed partial class References
{
    /// <summary>Later passes use the links of earlier ones.</summary>
    private Action[] Passes =>
    [
        CacheBuildings,
        CacheProducedAt,
        CacheStoredAt,
        CacheConversations,
        CacheQuests,
        CacheGlobalMapEventId,
        CachePetDependencies,
        CacheShopV2,
        CacheElements,
        CacheResourceObjects,
        CacheLocations,
        CacheRecipes,
        CacheLootboxes,
        CacheBattlepassDependencies,
        CacheProjectileScenarioDependencies,
        CacheAvatarContainers,
        CacheCodex,
        CacheRewardCalendar,
        CacheNexusPersists,
        CacheMasteryTokenPacks,
        CacheBehaviorTrees,
    ];

    /// <summary>
    /// The method's own name is the label given to Guard, so renaming a pass changes it, and a
    /// lambda in the list would lose the readable name.
    /// </summary>
    private void UpdateAfterLoading()
    {
        foreach (var pass in Passes)
            Guard(pass.Method.Name, pass);
    }
}
