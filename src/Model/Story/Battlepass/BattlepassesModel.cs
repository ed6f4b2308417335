/*
 * Holds the running passes by id and raises its events only when one is really added or removed,
 * so both methods can be called again and again.
 */
namespace Murvel.Model.Story;

/// <summary>The battle passes that are running now.</summary>
public sealed class BattlepassesModel
{
    public event Action<BattlepassModel>? OnAdd;

    public event Action<BattlepassModel>? OnRemove;

    public OrderedDictionary<string, BattlepassModel> Battlepasses { get; } = [];

    /// <summary>The tasks of all running passes.</summary>
    public IEnumerable<BattlepassTaskModel> AllTasks => Battlepasses.Values.SelectMany(battlepass => battlepass.AllTasks);

    public void RegisterIfNotExists(BattlepassModel battlepass)
    {
        // The first instance under an id stays; a new season's model gets in only after the old
        // one is unregistered.
        if (Battlepasses.TryAdd(battlepass.Description.Id, battlepass))
            OnAdd?.Invoke(battlepass);
    }

    public void Unregister(string battlepassId)
    {
        if (Battlepasses.Remove(battlepassId, out var battlepass))
            OnRemove?.Invoke(battlepass);
    }
}
