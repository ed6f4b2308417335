using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A phase of the day as it is seen; it lasts until the next one's hour.</summary>
public sealed class DayNightTimeViewStateDescription(RawNode node) : IDayPhase
{
    public DayNightState Flag { get; } = node.GetEnumStrict<DayNightState>("flag");

    public int SinceLogicalHour { get; } = node.GetInt("since_logical");
}
