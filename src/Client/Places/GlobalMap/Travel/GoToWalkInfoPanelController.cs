/*
 * Counts down to the arrival while the player walks to the shown location. Show starts a routine
 * that writes the remaining time once a second, and Hide stops it.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>The player is walking here, and for how long still.</summary>
public sealed class GoToWalkInfoPanelController : GoToPanelController
{
    [Authored] private Text _timeLeftText;

    public override GoToPanelType Type => GoToPanelType.WalkInfo;

    public override bool CheckActive() => GlobalMapMovement.IsWalking && IsCurrent;

    public override void Show()
    {
        base.Show();
        Run(Refresh());
    }

    public override void Hide()
    {
        // The refresh loop has no end of its own.
        StopAll();
        base.Hide();
    }

    private IEnumerator Refresh()
    {
        while (true)
        {
            // An arrival at 100 with the clock at 87.4 leaves 12.6, shown as 12; once the arrival
            // has passed, the time stays at 0.
            _timeLeftText.SetTimePeriod(Math.Floor(Math.Max(0, Road.GetArrivalTs() - World.TsNow.Now)));
            yield return Wait.Seconds(1);
        }
    }
}
