/*
 * Writes the seconds handed to it into a text as a time period.
 */
namespace Murvel.Client.Ui.Timing;

/// <summary>Counts down in words.</summary>
public sealed class ModestTimerController : CountdownView
{
    [Authored] private Text _text;

    protected override void UpdateVisual(int seconds) => _text.SetTimePeriod(seconds);
}
