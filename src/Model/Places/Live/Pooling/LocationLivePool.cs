/*
 * Runs in three stages: BuildPool estimates the need and sets the templates, PlaceToWorld prepares
 * the pooled objects, and the TrySpawnFromPool overloads then hand them out. Each overload derives
 * a pooling id from its settings and goes through TrySpawn, which takes a detached item, applies
 * the new settings and attaches it. The item list holds the slots, and most calls here pass
 * straight to it.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using static Murvel.Model.Places.PoolingIds;

namespace Murvel.Model.Places;

/// <summary>
/// Objects that are made while the location loads and handed out again and again, so that a spawn costs neither a model nor a
/// view. One that is in the location is attached; the others wait detached and are not saved.
/// </summary>
public sealed class LocationLivePool
{
    private readonly LocationLive _live;
    private readonly LocationModel _location;
    private readonly World _world;
    private readonly LocationLivePoolItemList _poolItemList;

    public LocationLivePool(LocationLivePoolData data, LocationLive live, LocationModel location, World world)
    {
        _live = live;
        _location = location;
        _world = world;
        // The list receives this pool before the field is assigned, so its constructor must not
        // call back into methods that use the list.
        _poolItemList = new LocationLivePoolItemList(data.ReservedInstanceIds, this, location, world);
    }

    public event Action<LocationLivePoolItem>? OnLivePoolItemAttachmentChanged;

    public LocationLivePoolInfo PoolInfo { get; } = new();

    /// <summary>Estimates what is needed and reserves ids for it; once in the model's life.</summary>
    public void BuildPool()
    {
        // The placer instances must have been built by now, as an empty list would leave only the
        // aggressive bot in the estimate.
        var estimator = new LocationLivePoolEstimator(PoolInfo, _location, _world);
        foreach (var instance in _live.PlacerInstances.PlacerInstancesList)
            estimator.CollectPoolInfo(instance);
        if (_location.AggressiveBot is { } bot)
            estimator.CollectAggressiveBotPoolInfo(bot.Description.AvatarContainer);

        // Sizes are worked out only after everything is registered, and the templates are handed
        // over after that, because they come from the same table.
        PoolInfo.CalculatePoolSizes(_live.Description.LivePoolCharactersReferenceSize);
        _poolItemList.SetPoolingTemplates(PoolInfo.PoolInfoTable);
    }

    public void PlaceToWorld() => _poolItemList.PreparePool();

    /// <summary>
    /// The pooling id only finds an object of the right kind; the rest of the settings is applied
    /// by the callback. That is static and captures nothing, so a spawn allocates no closure.
    /// </summary>
    public bool TrySpawnFromPool(CharacterSettings settings, [NotNullWhen(true)] out CharacterModel? character) =>
        TrySpawn(
            BuildPoolingImmutableHashId(settings), settings,
            static (pooled, next) => pooled.ReapplyOverridesFromSettings(next), out character);

    public bool TrySpawnFromPool(ResourceObjectSettings settings, [NotNullWhen(true)] out ResourceObjectModel? resource) =>
        TrySpawn(
            BuildPoolingImmutableHashId(settings), settings,
            static (pooled, next) => pooled.ReapplyOverridesFromSettings(next), out resource);

    public bool TrySpawnFromPool(LootObjectSettings settings, [NotNullWhen(true)] out LootObjectModel? loot) =>
        TrySpawn(
            BuildPoolingImmutableHashId(settings), settings,
            static (pooled, next) => pooled.ReapplyOverridesFromSettings(next), out loot);

    /// <summary>
    /// Null, not an empty list, when no slot has this id.
    /// </summary>
    public IReadOnlyList<LocationLivePoolItem>? GetPoolingItems(string poolingId) =>
        _poolItemList.PoolingStates.GetValueOrDefault(poolingId);

    public IReadOnlyList<LocationLivePoolItem> GetAllPoolingItems() => _poolItemList.PoolItems;

    public bool TryRegisterPoolItemIfCanBePooled(string instanceId, string poolingId, [NotNullWhen(true)] out LocationLivePoolItem? item) =>
        _poolItemList.TryRegisterPoolItemIfCanBePooled(instanceId, poolingId, out item);

    /// <summary>
    /// Lets other classes raise the event, which C# allows only inside the class that declares it.
    /// </summary>
    public void SendLivePoolItemAttachmentChanged(LocationLivePoolItem item) => OnLivePoolItemAttachmentChanged?.Invoke(item);

    private bool TrySpawn<T, TSettings>(
        string poolingId, TSettings settings, Action<T, TSettings> reapply, [NotNullWhen(true)] out T? spawned)
        where T : LocationObjectModel
    {
        // Fails when no item is detached, or when its object is missing or of another type. The
        // item isn't attached then, and the caller gets false and null and must manage without the
        // pool.
        if (!_poolItemList.TryGetDetachedPoolItem(poolingId, out var item) || item.LocationObject is not T pooled)
        {
            DevelopmentBuild.Warning($"LivePool: failed to spawn object '{poolingId}' from pool");
            spawned = null;
            return false;
        }

        // Settings go in before the attachment, so that whatever reacts to it finds the object
        // already in its new form.
        reapply(pooled, settings);
        item.SetAttached(true);
        spawned = pooled;
        return true;
    }
}
