using System.Globalization;
using Murvel.Shared.Data;

namespace Murvel.Model.Core;

/// <summary>
/// The log of events that the server wants to see once. The game adds none any more, so it only shrinks: what old saves bring is
/// dropped once it is processed, too old, or beyond the server's limit.
/// </summary>
public sealed class SignificantEventSystemModel
{
    private const int IndexField = 0;
    private const int RevisionField = 3;

    private readonly List<string> _events;
    private readonly World _world;

    public SignificantEventSystemModel(SignificantSystemConfigData config, PlayerData data, World world)
    {
        (_events, _world) = (data.SignificantEventSystem.EventsPacked, world);
        EventProcessed(config.EventProcessed);
        if (config.MaxEventCount > 0)
            _events.RemoveRange(0, Math.Max(0, _events.Count - config.MaxEventCount));
        if (config.ActualPlayingTimeRange > 0)
            DropWhile(packed => GetField(packed, RevisionField) + config.ActualPlayingTimeRange < data.LastSaveRevision);
    }

    /// <summary>Drops the events up to an index.</summary>
    public void EventProcessed(int eventProcessed)
    {
        if (!_world.Providers.Debug.TestSignificantEventProcessing)
            DropWhile(packed => GetField(packed, IndexField) <= eventProcessed);
    }

    /// <summary>A packed event is its fields joined by commas. A damaged field reads as 0, so its event goes with the next drop.</summary>
    private static long GetField(string packed, int field) =>
        long.TryParse(packed.Split(',').ElementAtOrDefault(field), CultureInfo.InvariantCulture, out var value) ? value : 0;

    private void DropWhile(Func<string, bool> isDue) => _events.RemoveRange(0, _events.TakeWhile(isDue).Count());
}
