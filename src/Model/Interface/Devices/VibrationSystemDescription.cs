/*
 * Reads the vibration switches and events once, in the constructor, and then serves the events in
 * the order of the data or by id.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>The events at which the device vibrates.</summary>
public sealed class VibrationSystemDescription
{
    /// <summary>
    /// Keeps the order of the data for GetAllEvents and finds by key for GetEventById. Add throws
    /// on a second event with the same id.
    /// </summary>
    private readonly OrderedDictionary<string, VibrationEventDescription> _events = [];

    public VibrationSystemDescription(RawNode node)
    {
        IsFeatureEnabled = node.GetBool("is_feature_enabled", true);
        IsLogEnabled = node.GetBool("is_log_enabled");
        foreach (var vibration in node.GetNodeList("events").Select(entry => new VibrationEventDescription(entry)))
            _events.Add(vibration.Id, vibration);
    }

    public bool IsFeatureEnabled { get; }

    public bool IsLogEnabled { get; }

    public IReadOnlyList<VibrationEventDescription> GetAllEvents() => _events.Values;

    public VibrationEventDescription? GetEventById(string id) => _events.GetValueOrDefault(id);
}
