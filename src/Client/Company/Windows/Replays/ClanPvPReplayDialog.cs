/*
 * Plays the replays of an assault one at a time. On showing, the list comes either from replay
 * data in the context or from the server; LoadReplay then plays the chosen replay from the cache,
 * or requests it, stores it and runs again. The list and index say what is chosen, _request says
 * whether an answer is awaited, and Refresh brings both to the labels. The replay player writes to
 * the log, so the two are reset together before each replay and on hiding.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Company;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;

namespace Murvel.Client.Company;

/// <summary>Shows the replays of an assault, one for each member who attacked.</summary>
[TypeKey<DialogController>(ClanPvPReplayDialog.Id)]
public sealed class ClanPvPReplayDialog : DialogPanelController
{
    public const string Id = "clan_pvp_replay";

    [Authored] private SceneObject _waitingForResponseRoot;
    [Authored] private Button _prevButton;
    [Authored] private Button _nextButton;
    [Authored] private Button _speedButton;
    [Authored] private Button _complainButton;
    [Authored] private Button _placeButton;
    [Authored] private Text _speedLabel;
    [Authored] private Text _countLabel;
    [Authored] private Text _attackerName;
    [Authored] private ClanPvPReplayPlayerController _replayPlayer;
    [Authored] private ClanPvPReplayLogController _replayLog;
    [Authored] private int[] _replaySpeedSettings = [1, 2, 4, 8];

    /// <summary>By id; null for one that the server doesn't have.</summary>
    private readonly Dictionary<string, string?> _replayDataCache = [];
    private readonly List<string> _replayIds = [];
    /// <summary>
    /// Holds positions in _replayIds, not ids, so it is emptied on each showing, when the same
    /// position may mean another replay.
    /// </summary>
    private readonly HashSet<int> _complainedReplays = [];
    private ClanPvPReplayDialogContext _context = new();
    private int _replayIndex;

    /// <summary>Changes with each request and when the window closes, so that no late answer is taken for a new one.</summary>
    private object? _request;

    private ClanPvPReplayLogDescription Texts => _manager.References!.ClanPvPDescription.ReplayLog;

    /// <summary>
    /// Null when the list is empty, which LoadReplay answers with the error message.
    /// </summary>
    private string? CurrentId => _replayIds.ElementAtOrDefault(_replayIndex);

    protected override bool TrySetContext(DialogContext context)
    {
        // A context of another kind is refused and leaves the present one in place.
        _context = context as ClanPvPReplayDialogContext ?? _context;
        return context is ClanPvPReplayDialogContext;
    }

    protected override DialogContext MakeDefaultContext() => new ClanPvPReplayDialogContext();

    protected override void OnInit()
    {
        _replayLog.Init(_manager);
        _replayPlayer.Init(_manager, _replayLog);
        Listen(_prevButton, nameof(_prevButton.Clicked), () => GoTo(_replayIndex - 1));
        Listen(_nextButton, nameof(_nextButton.Clicked), () => GoTo(_replayIndex + 1));
        Listen(_speedButton, nameof(_speedButton.Clicked), ChangeSpeed);
        Listen(_complainButton, nameof(_complainButton.Clicked), Complain);
        Listen(_placeButton, nameof(_placeButton.Clicked), LookAtPlace);
    }

    protected override void OnDispose()
    {
        _replayPlayer.Dispose();
        _replayLog.Dispose();
    }

    protected override void OnShow()
    {
        _complainedReplays.Clear();
        _replayLog.Show();
        ListenWhileShown(_replayPlayer, nameof(_replayPlayer.OnAttackerAppeared), (string name) =>
        {
            _attackerName.Value = TextHelper.NoParse(name);
            Refresh();
        });
        ListenWhileShown(_replayPlayer, nameof(_replayPlayer.OnPlayingError), ShowSystemError);
        if (_context.CheatReplayData.Length > 0)
        {
            // The given data goes into the cache under the assault's id, and the list is that id
            // alone, so LoadReplay finds it there and asks nothing of the server.
            _replayDataCache[_context.AssaultId] = _context.CheatReplayData;
            TakeReplayList([_context.AssaultId]);
        }
        else if (_context.AssaultId.Length > 0)
        {
            Request<List<string>>(
                answer => _manager.ReplayManager?.RequestGetReplayList(_context.AssaultId, ids =>
                {
                    if (ids is not null)
                        answer(ids);
                }),
                TakeReplayList);
        }

        // Needed for a context with neither data nor an assault, where nothing above has refreshed
        // the labels.
        Refresh();
    }

    protected override void OnHide()
    {
        // Back to the first replay, the first speed and an empty cache, so the next showing asks
        // for everything afresh.
        _replayPlayer.Reset();
        _replayPlayer.SetSpeed(_replaySpeedSettings[0]);
        _replayLog.Reset();
        _replayDataCache.Clear();
        _replayIds.Clear();
        (_request, _replayIndex, _attackerName.Value) = (null, 0, "");
    }

    /// <summary>Nothing can be chosen until the answer is there.</summary>
    private void Request<T>(Action<Action<T>> send, Action<T> take)
    {
        // The new object is a ticket that the answer must still match. It is set before sending,
        // so that an answer given at once, inside send, is accepted too.
        var request = _request = new object();
        Refresh();
        send(answer =>
        {
            if (_request != request)
                return;
            // Cleared before take, because take can make a request of its own: the list leads to
            // LoadReplay, which asks for the first replay. Clearing afterwards would wipe out that
            // new ticket and its answer would be dropped.
            _request = null;
            take(answer);
        });
    }

    private void TakeReplayList(List<string> ids)
    {
        // This appends, and so relies on OnHide having emptied the list.
        _replayIds.AddRange(ids);
        LoadReplay();
    }

    private void LoadReplay()
    {
        // Both are reset before the cases below, so that the previous replay doesn't run on while
        // the next is awaited.
        _replayPlayer.Reset();
        _replayLog.Reset();
        _complainButton.Interactable = !_complainedReplays.Contains(_replayIndex);
        // No entry in the cache means not yet asked for; an entry without data means that the
        // server was asked and had nothing, which is an error and not a reason to ask again.
        if (CurrentId is not { } id)
            ShowSystemError();
        else if (!_replayDataCache.TryGetValue(id, out var data))
            Request<string?>(answer => _manager.ReplayManager?.RequestGetReplay(id, (_, replay) => answer(replay)), replay => Store(id, replay));
        else if (string.IsNullOrEmpty(data))
            ShowSystemError();
        else
            _replayPlayer.StartPlaying(_context.AssaultId, data);
        Refresh();
    }

    private void Store(string id, string? replay)
    {
        // A null answer is stored as well. Without the entry LoadReplay would miss the cache again
        // and send the same request over and over.
        _replayDataCache[id] = replay;
        LoadReplay();
    }

    /// <summary>Beyond either end it plays that one again.</summary>
    private void GoTo(int index)
    {
        // Clicks are ignored while an answer is awaited. An empty list must not get further, as
        // Clamp throws when its upper bound, here -1, is below the lower.
        if (_request is not null || _replayIds.Count == 0)
            return;
        _replayIndex = Math.Clamp(index, 0, _replayIds.Count - 1);
        LoadReplay();
    }

    private void ChangeSpeed()
    {
        if (_request is not null || _replayIds.Count == 0)
            return;
        // Steps through the settings and round again: with 1, 2, 4, 8 a speed of 4 leads to 8, and
        // 8 back to 1. A speed that isn't among them has index -1 and leads to the first.
        var next = (Array.IndexOf(_replaySpeedSettings, _replayPlayer.PlaySpeed) + 1) % _replaySpeedSettings.Length;
        _replayPlayer.SetSpeed(_replaySpeedSettings[next]);
        Refresh();
    }

    private void Complain()
    {
        if (_request is not null)
            return;
        if (CurrentId is { Length: > 0 } id)
            _manager.ComplaintsManager.SendAssaultComplaint(_context.AssaultId, id);
        // Remembered so that LoadReplay keeps the button off when the player comes back to this
        // replay during the same showing.
        _complainedReplays.Add(_replayIndex);
        _complainButton.Interactable = false;
        if (_manager.DialogsManager.Get<ShowMessageNotifyDialog>() is not { } notice)
            return;
        notice.SetText("ui_store_dialogue_button_ok", "ui_bug_report_success");
        notice.Show();
    }

    /// <summary>The player looks round where it happened, and comes back to the window.</summary>
    private void LookAtPlace()
    {
        // Taken now, so that the window returns to this assault even if _context has been replaced
        // by the time the callback runs.
        var context = _context;
        _manager.DialogsManager.CloseAllDialogs();
        _manager.BattleController!.ReplayController.RunReplay(() => _manager.DialogsManager.ShowFullscreenDialog(context));
    }

    private void ShowSystemError()
    {
        // Closing comes first, so that it can't take the message away with the other dialogs.
        _manager.DialogsManager.CloseAllDialogs();
        _manager.SystemMessageDialog.ShowSystemError("ui_clan_error_dialog_header", "ui_clan_error_system", null, null, "ui_ok_button");
    }

    private void Refresh()
    {
        _speedLabel.SetLocalizedText(Texts.SpeedFormat.ToLocalized().SafeFormat(_replayPlayer.PlaySpeed));
        // The index counts from 0 and the label from 1: index 2 of five replays is shown as 3 and
        // 5.
        _countLabel.SetLocalizedText(Texts.CountFormat.ToLocalized().SafeFormat(_replayIndex + 1, _replayIds.Count));
        _countLabel.Owner.SetActive(_replayIds.Count > 0);
        _waitingForResponseRoot.SetActive(_request is not null);
        // A missing battle fails the pattern and hides the button, which is why LookAtPlace can
        // take BattleController as present.
        _placeButton.Owner.SetActive(_replayPlayer.IsOnOwnGrounds && _manager.BattleController is { Location.IsMyClanBase: true });
    }
}
