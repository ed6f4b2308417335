/*
 * Keeps the set of hide zones around a character and raises an event after each entry or exit. The
 * character counts as hidden until the set is empty, so leaving one of two overlapping zones
 * changes nothing.
 */
using Murvel.Client.Places;
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The hide zones, such as bushes, that a character stands in.</summary>
public sealed class CharacterVisibility(CharacterModel character)
{
    private readonly HashSet<TriggerEventManager?> _hideZones = [];

    public event Action? OnHideZoneChanged;

    public bool IsDisposed { get; private set; }

    public bool IsInHideZone => _hideZones.Count > 0;

    public bool IsPlayerVisibility() => character.IsPlayer;

    public void AddHideZone(TriggerEventManager? trigger)
    {
        // The set changes before the event, so listeners that read IsInHideZone get the new
        // answer.
        _hideZones.Add(trigger);
        OnHideZoneChanged?.Invoke();
    }

    public void RemoveHideZone(TriggerEventManager? trigger)
    {
        _hideZones.Remove(trigger);
        OnHideZoneChanged?.Invoke();
    }

    public void Dispose()
    {
        IsDisposed = true;
        _hideZones.Clear();
    }
}
