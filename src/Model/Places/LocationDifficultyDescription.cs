/*
 * Reads one difficulty level from its node on construction and links its zone trigger afterwards,
 * in CacheDependencies.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>One level of a location that gets harder each time it is passed.</summary>
public sealed class LocationDifficultyDescription(string id, RawNode node) : Description(id)
{
    private readonly string _zoneTriggerId = node.GetId<ZoneTriggerDescription>("zone_trigger_id");

    public string Name { get; } = node.GetTerm("name");

    public float ViewModifier { get; } = node.GetFloat("view_modifier");

    /// <summary>
    /// LocationModel.SetLocationDifficulty hands these to the generation conditions.
    /// </summary>
    public Dictionary<string, string> ConstProperties { get; } = node.GetStringDictionary("const_properties");

    /// <summary>
    /// Null until CacheDependencies has run, and also after it when the level's trigger id is
    /// empty.
    /// </summary>
    public ZoneTriggerDescription? ZoneTrigger { get; private set; }

    public void CacheDependencies(References references) =>
        ZoneTrigger = _zoneTriggerId.Length > 0 ? references.ZoneTriggerDescriptions[_zoneTriggerId] : null;
}
