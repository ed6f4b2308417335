/*
 * Counts down once a second to the end of the raid on a location, and hides itself when no time is
 * left.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>How long the raid still lasts.</summary>
public sealed class LocationTimerController : AssaultInfoController
{
    [Authored] private Text _text;

    protected override void Show(string locationId) => Run(Refresh(locationId));

    private IEnumerator Refresh(string locationId)
    {
        // The end time is read again at each step, so a changed end is followed.
        while (Raids.GetAssaultEndTs(locationId) - World.TsNow.Now is > 0 and var left)
        {
            _text.SetTimePeriod(left);
            yield return Wait.Seconds(1);
        }

        Owner.SetActive(false);
    }
}
