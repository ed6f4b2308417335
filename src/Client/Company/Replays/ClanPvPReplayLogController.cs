/*
 * Turns the events of a replay into localized lines from a pool and scrolls down after them. Init
 * comes first, as it fetches the description, then Show, which localizes the line format. Each
 * public Log method picks a term and its arguments for the private Log, which stamps the line with
 * the time last given to UpdateTimeView. Reset empties the list and sets the numbering and the
 * time back to 0.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Company;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;
using Murvel.Shared.Replay.Views;

namespace Murvel.Client.Company;

/// <summary>Tells what happens in a replay, a line for each event.</summary>
public sealed class ClanPvPReplayLogController : ControllerBase
{
    [Authored] private ClanPvPReplayPool _messages;
    [Authored] private ScrollView _scroll;

    private short _index;
    private double _time;
    private string _messageFormat = "";
    private ClanPvPReplayLogDescription _description = null!;
    private Routine? _scrollDownRoutine;

    public void Init(GameManager manager) => _description = manager.References!.ClanPvPDescription.ReplayLog;

    public void Show() => _messageFormat = _description.MessageFormat.ToLocalized();

    public void Reset()
    {
        StopCoroutine();
        _messages.Clear();
        (_index, _time) = (0, 0);
    }

    public void Dispose() => StopCoroutine();

    public void StopCoroutine()
    {
        _scrollDownRoutine?.Stop();
        // Cleared so that the next line starts a fresh routine, whatever IsDone says of a stopped
        // one.
        _scrollDownRoutine = null;
    }

    /// <summary>The time of the lines that follow.</summary>
    public void UpdateTimeView(TimeReplayView time) => _time = time.TimeOffsetMs * 0.001;

    public void LogStartMessage(string attackerName, string clanName) => Log(_description.StartMessage, Quote(attackerName), Quote(clanName));

    public void LogFinishMessage(string attackerName, string clanName) => Log(_description.FinishMessage, Quote(attackerName), Quote(clanName));

    /// <summary>
    /// The message term has to match this order of arguments: attacker, damage, target.
    /// </summary>
    public void LogHit(string attackerName, string targetName, int damage) =>
        Log(_description.HitMessage, Quote(attackerName), damage, Quote(targetName));

    public void LogDeath(string attackerName, string targetName) => Log(_description.DeathMessage, Quote(attackerName), Quote(targetName));

    public void LogHeal(string targetName, int amount) => Log(_description.HealMessage, Quote(targetName), amount);

    public void LogDragboxUp(string targetName) => Log(_description.DragboxUpMessage, Quote(targetName));

    public void LogDragboxDown(string targetName) => Log(_description.DragboxDownMessage, Quote(targetName));

    public void LogDragboxSteal(string targetName, string resourceNameId) =>
        Log(_description.DragboxStealMessage, Quote(targetName), resourceNameId.ToLocalized());

    public void LogAttackItem(string attackerName, string resourceNameId) =>
        Log(_description.AttackItemMessage, Quote(attackerName), resourceNameId.ToLocalized());

    public void LogCounterAttackStart() => Log(_description.CounterAttackStartMessage);

    /// <summary>Other players chose these names.</summary>
    private static string Quote(string name) => TextHelper.NoParse(name);

    private void Log(string term, params object[] args)
    {
        var line = _messages.GetOrCreate<ClanPvPReplayLogMessageController>(_index++);
        // A term without arguments isn't formatted, so braces in it aren't taken for placeholders
        // here.
        line.Setup(_messageFormat, _time, args.Length == 0 ? term.ToLocalized() : term.ToLocalized().SafeFormat(args));
        // Lines that arrive while a routine still waits share its scroll, so a burst of hits
        // within 0.1 seconds moves the list once instead of once for each line.
        if (_scrollDownRoutine is null or { IsDone: true })
            _scrollDownRoutine = Run(ScrollDown());
    }

    private IEnumerator ScrollDown()
    {
        yield return Wait.Seconds(0.1f);
        _scroll.NormalizedPosition = Vector2.Zero;
    }
}
