/*
 * Writes the remaining seconds of the inherited countdown into a label as a time period, without a
 * surrounding sentence.
 */
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Counts down in words.</summary>
public sealed class ModestTimerController : CountdownView
{
    [Authored] private Text _text;

    protected override void UpdateVisual(int seconds) => _text.SetTimePeriod(seconds);
}
