namespace Murvel.Model.Core;

/// <content>The linking of records, once all tables are built.</content>
public sealed partial class References
{
    /// <summary>Later passes use the links of earlier ones.</summary>
    private Action[] Passes =>
    [
        // Awaits BuildingDescription: CacheBuildings.
        // Awaits RecipeDescription: CacheProducedAt.
        CacheStoredAt,
        // Awaits QuestDescription: CacheQuests.
        // Awaits GlobalMapEventDescription: CacheGlobalMapEventId.
        // Awaits PetSkinDescription: CachePetDependencies.
        // Awaits ShopV2PackDescription: CacheShopV2.
        CacheElements,
        // Awaits ResourceObjectDescription: CacheResourceObjects.
        // Awaits LocationDescription: CacheLocations.
        // Awaits RecipeDescription: CacheRecipes.
        CacheLootboxes,
        CacheBattlepassDependencies,
        CacheProjectileScenarioDependencies,
        // Awaits AvatarContainerDescription: CacheAvatarContainers.
        // Awaits CodexBookDescription: CacheCodex.
        // Awaits RewardCalendarDescription: CacheRewardCalendar.
        // Awaits NexusTreePersistDescription: CacheNexusPersists.
        // Awaits MasteryTokenPackDescription: CacheMasteryTokenPacks.
        // Awaits BehaviorDesignerLibraryDescription: CacheBehaviorTrees.
    ];

    private void UpdateAfterLoading()
    {
        foreach (var pass in Passes)
            Guard(pass.Method.Name, pass);
    }
}
