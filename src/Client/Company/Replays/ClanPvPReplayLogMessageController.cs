using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Company;

/// <summary>A line of the log.</summary>
public sealed class ClanPvPReplayLogMessageController : ControllerBase
{
    [Authored] private Text _text;

    /// <param name="format">Takes the time and the line.</param>
    /// <param name="time">Seconds into the replay.</param>
    public void Setup(string format, double time, string text)
    {
        var (minutes, seconds) = Math.DivRem((int)time, 60);
        _text.SetLocalizedText(format.SafeFormat($"{minutes:00}:{seconds:00}", text));
    }
}
