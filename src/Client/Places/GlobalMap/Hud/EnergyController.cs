/*
 * Shows the player's energy as a number and a bar, with a countdown to the next unit while it is
 * below its maximum. Changes of the resource redraw number and bar, whereas the countdown is
 * worked out in OnUpdate.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>The energy for running, and when the next unit comes back.</summary>
public sealed class EnergyController : HudPart
{
    [Authored] private Text _text;
    [Authored] private Image _bar;
    [Authored] private TimerController _timer;

    private long _shownTime;

    private RecoveryResource Energy => Player.Energy;

    protected override void OnInit()
    {
        Listen(Player.Resources, nameof(ResourceCollection.Changed), (Resource changed, double _, double _) =>
        {
            if (changed == Energy)
                Draw();
        });
        Draw();
    }

    protected override void OnUpdate()
    {
        if (!IsInited || Energy.Amount >= Energy.MaxAmount)
            return;
        var left = (long)(Energy.TimeRecovery - (Now - Energy.Ts));
        // The cast above drops the fraction, so 61.8 and 61.2 both give 61, and the labels are set
        // again only when the whole second changes.
        if (left == _shownTime)
            return;
        _shownTime = left;
        _timer.SetTime(left);
    }

    private void Draw()
    {
        _bar.FillAmount = (float)(Energy.Amount / Energy.MaxAmount);
        _text.SetNumber((int)Energy.Amount);
        _timer.Owner.SetActive(Energy.Amount != Energy.MaxAmount);
    }
}
