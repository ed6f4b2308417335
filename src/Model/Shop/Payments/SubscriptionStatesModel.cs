/*
 * Keeps the latest state under each id in the order of first insertion; a known id gets its state
 * replaced in place, and an unknown one reads as null.
 */
namespace Murvel.Model.Shop;

/// <summary>The player's subscriptions by store product.</summary>
public sealed class SubscriptionStatesModel
{
    private readonly OrderedDictionary<string, SubscriptionState> _states = [];

    public int Count => _states.Count;

    public void Clear() => _states.Clear();

    public void SetSubscriptionState(string id, SubscriptionState state) => _states[id] = state;

    public SubscriptionState? GetState(string productId) => _states.GetValueOrDefault(productId);

    public IEnumerable<SubscriptionState> GetStates() => _states.Values;
}
