/*
 * Shows the sign while Measure finds some severity, and has the character speak about it. There is
 * no timer: UpdateState runs at the start and when the amount of bites changes, so a complaint is
 * repeated only by a change that comes after its silence has ended.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Stages;

namespace Murvel.Client.Interface;

/// <summary>The sign of insect bites. The player's character complains as they get worse, and again after a while.</summary>
public sealed class PlayerCharacterMosquitoStatusController : BattleHudPart
{
    /// <summary>Seconds.</summary>
    private const float Duration = 3;
    private const double Delay = 30;

    /// <summary>Until when a complaint of each kind isn't repeated.</summary>
    private readonly Dictionary<Severity, double> _silentUntil = [];

    private enum Severity
    {
        None,
        Warning,
        Critical,
        Full,
    }

    protected override void OnInit()
    {
        _silentUntil.Clear();
        Listen(Hero.Stats.Mosquito, nameof(LimitedStatModel.AmountChanged), (int _, int _) => UpdateState());
        UpdateState();
    }

    private Severity Measure()
    {
        var (bites, effects) = (Hero.Stats.Mosquito, References.BattleSystem.Mosquito.Effects);
        // Tested from the worst down. With effects at 10 and 20 and a maximum of 30, 15 bites are
        // Warning, 20 Critical and 30 Full. The test for more than 0 keeps 0 of 0 from being Full,
        // and an effect missing from the list skips its case.
        return bites.Amount > 0 && bites.Amount == bites.Maximum ? Severity.Full
            : effects is [_, var critical, ..] && bites.Amount >= critical.Value ? Severity.Critical
            : effects is [var warning, ..] && bites.Amount >= warning.Value ? Severity.Warning
            : Severity.None;
    }

    private void UpdateState()
    {
        var severity = Measure();
        Owner.SetActive(severity != Severity.None);
        if (severity == Severity.None || Stage.Time.Now < _silentUntil.GetValueOrDefault(severity))
            return;

        // A complaint other than Full ends the other silences, so a Warning soon after a Critical
        // is spoken at once. Full leaves them, so falling back from it to Critical can stay
        // silent.
        if (severity != Severity.Full)
            _silentUntil.Clear();
        _silentUntil[severity] = Stage.Time.Now + Delay;
        Hero.SpeechModel.Say(
            severity == Severity.Critical ? "player_condition_health_disease_critical" : "player_condition_health_disease",
            severity == Severity.Warning ? NotifyHudType.Neutral : NotifyHudType.Bad, NotifyHudPriority.Great, Duration);
    }
}
