/*
 * Wraps each saved record in a writable SessionState and hands it out by key.
 */
using Murvel.Shared.Data;

namespace Murvel.Model.Characters;

/// <summary>The saved variables of the player's scenarios.</summary>
public sealed class BehaviourScenarioStatesModel(Dictionary<string, SessionStateData> data)
{
    private readonly Dictionary<string, SessionState> _states =
        data.ToDictionary(entry => entry.Key, entry => new SessionState(entry.Key, entry.Value, isReadonly: false));

    public SessionState GetOrCreateState(string key)
    {
        // A missing key gets a new record in the saved data as well as a state here, so later
        // calls return the same state.
        if (!_states.TryGetValue(key, out var state))
            _states[key] = state = new SessionState(key, data[key] = new SessionStateData(), isReadonly: false);
        return state;
    }
}
