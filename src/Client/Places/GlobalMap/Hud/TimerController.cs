using Murvel.Client.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>Minutes and seconds in four digits that never change their place.</summary>
public sealed class TimerController : ControllerBase
{
    [Authored] private Text _timeLabelMinuteHigh;
    [Authored] private Text _timeLabelMinuteLow;
    [Authored] private Text _timeLabelSecondHigh;
    [Authored] private Text _timeLabelSecondLow;

    /// <summary>A time that is over shows as nothing left.</summary>
    public void SetTime(long seconds)
    {
        var (minutes, rest) = Math.DivRem(Math.Max(0, seconds), 60);
        _timeLabelMinuteHigh.Value = Math.Min(minutes / 10, 9).ToStringLookup();
        _timeLabelMinuteLow.Value = (minutes % 10).ToStringLookup();
        _timeLabelSecondHigh.Value = (rest / 10).ToStringLookup();
        _timeLabelSecondLow.Value = (rest % 10).ToStringLookup();
    }
}
