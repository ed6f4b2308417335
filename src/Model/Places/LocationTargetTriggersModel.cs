using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Places;

/// <summary>The saved on and off states of a location's levers and gates.</summary>
public sealed class LocationTargetTriggersModel(LocationTargetTriggersData data)
{
    private readonly HashSet<string> _triggers = [];

    public event Action<string, bool>? OnTriggerChanged;

    /// <summary>Only guards against two scene objects claiming one id; a state can be set without it.</summary>
    public void RegisterTriggerId(string triggerId)
    {
        if (!_triggers.Add(triggerId))
            GameLog.Error($"Target trigger \"{triggerId}\" is already registered, only one is allowed.");
    }

    public void UnregisterTriggerId(string triggerId) => _triggers.Remove(triggerId);

    public bool Check(string triggerId) => data.State.GetValueOrDefault(triggerId);

    public void Set(string trigger, bool value)
    {
        data.State[trigger] = value;
        OnTriggerChanged?.Invoke(trigger, value);
    }
}
