using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A sliding window of time, cut into bars of equal length.</summary>
public sealed class TimePeriodBarSetDescription : Description
{
    public TimePeriodBarSetDescription(string id, RawNode node)
        : base(id)
    {
        (BarCount, PeriodRange) = node.GetString("preset") switch
        {
            "" => (node.GetInt("bar_count"), node.GetInt("period_range")),
            "hourly" => Preset("hours", 3600),
            "daily" => Preset("days", 86400),
            "weekly" => Preset("weeks", 604800),
            _ => (0, 0),
        };
        LostHistoryOnTranslate = node.GetBool("lost_history_on_translate");
        UseCompactSerialization = node.GetBool("use_compact_serialization");
        UpdateSequential = node.GetBool("update_sequential");
        if (UpdateSequential)
            PeriodRange = BarCount;

        (int, int) Preset(string key, int barSeconds) => (node.GetInt(key), node.GetInt(key) * barSeconds);
    }

    /// <summary>The length of the whole window, in seconds; in steps for a sequential set.</summary>
    public int PeriodRange { get; }

    public int BarCount { get; }

    public int BarSize => BarCount == 0 ? 0 : PeriodRange / BarCount;

    /// <summary>Saved bars of another size are dropped, instead of failing the load.</summary>
    public bool LostHistoryOnTranslate { get; }

    /// <summary>A bar is saved as one number, without keys.</summary>
    public bool UseCompactSerialization { get; }

    /// <summary>The set advances by explicit steps, not by time.</summary>
    public bool UpdateSequential { get; }

    public int PeriodIndex(int time) => BarSize == 0 ? 0 : time / BarSize;

    public int PeriodIndexToTime(int index) => index * BarSize;
}
