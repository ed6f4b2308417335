/*
 * Turns two clock hands by negative z angles, 360 degrees to a round.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The face of a clock.</summary>
public sealed class LocationScreenTimeController : ControllerBase
{
    [Authored] private Rect _hourArrow;
    [Authored] private Rect _minuteArrow;

    public void Init(TimeSpan time)
    {
        // Total hours keep the hand moving between full hours: 15:30 gives -465, a whole turn and
        // 105 degrees.
        _hourArrow.LocalEuler = new Vector3(0, 0, (float)(-360 * time.TotalHours / 12));
        _minuteArrow.LocalEuler = new Vector3(0, 0, -360f * time.Minutes / 60);
    }
}
