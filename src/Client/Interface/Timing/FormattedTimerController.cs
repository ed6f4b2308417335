using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Counts down within a sentence.</summary>
public sealed class FormattedTimerController : CountdownView
{
    [Authored] private Text _text;

    private string _timerFormat = "";

    /// <param name="timerFormatId">A term with a place for the time; empty for the time alone.</param>
    public void Setup(int remainingSeconds, string timerFormatId)
    {
        _timerFormat = timerFormatId;
        Setup(remainingSeconds);
    }

    protected override void UpdateVisual(int seconds)
    {
        if (_timerFormat.Length == 0)
            _text.SetTimePeriod(seconds);
        else
            _text.SetTimePeriod(seconds, _timerFormat);
    }
}
