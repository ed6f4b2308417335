/*
 * Holds one model per opened quest board and creates further ones on demand. The constructor
 * restores boards from the save; later requests go through GetOrCreatePool, which looks in
 * _poolsModel before it builds anything. Changes inside a board are passed on through the
 * collection's own OnChange.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Story;

/// <summary>The boards that the player has opened. A saved board that the design lacks stays in the save, without a model.</summary>
public sealed class QuestPoolCollectionModel
{
    public const string QuestBoardPool = "daily_board_quest_pool";

    private readonly OrderedDictionary<string, QuestPoolModel> _poolsModel = [];
    private readonly Descriptions<QuestPoolDescription> _descriptions;
    private readonly QuestPoolCollectionData _data;
    private readonly World _world;

    public QuestPoolCollectionModel(Descriptions<QuestPoolDescription> descriptions, QuestPoolCollectionData data, World world)
    {
        _descriptions = descriptions;
        _data = data;
        _world = world;
        // Ids without a description are skipped, since CreatePool needs one to build the model.
        foreach (string poolId in data.Pools.Keys.Where(descriptions.ContainsKey))
            CreatePool(poolId);
    }

    public event Action? OnChange;

    public IEnumerable<QuestPoolModel> GetPools() => _poolsModel.Values;

    /// <summary>The board that stands at home.</summary>
    public QuestPoolModel GetBoardPool() => GetOrCreatePool(QuestBoardPool);

    /// <exception cref="KeyNotFoundException">The design has no such board.</exception>
    public QuestPoolModel? GetPool(string poolId, bool createIfNotExist) =>
        _descriptions.ContainsKey(poolId)
            ? createIfNotExist ? GetOrCreatePool(poolId) : _poolsModel.GetValueOrDefault(poolId)
            : throw new KeyNotFoundException($"No quest pool '{poolId}'");

    public QuestPoolModel GetOrCreatePool(string poolId)
    {
        if (_poolsModel.TryGetValue(poolId, out var pool))
            return pool;
        pool = CreatePool(poolId);
        // Raised after the pool is registered, so a handler that asks for the same id finds this
        // pool and doesn't create a second one.
        OnChange?.Invoke();
        return pool;
    }

    private QuestPoolModel CreatePool(string poolId)
    {
        var pool = new QuestPoolModel(_descriptions[poolId], _data.Pools.GetOrCreate(poolId), _world);
        // The lambda reads the collection's OnChange when the pool changes, so handlers that
        // subscribe after the pool was built are reached too.
        pool.OnChange += () => OnChange?.Invoke();
        _poolsModel.Add(poolId, pool);
        return pool;
    }
}
