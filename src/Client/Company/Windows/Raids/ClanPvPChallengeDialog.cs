/*
 * Shows a clan contest in the phase it has on opening: a countdown before the start, the rows of
 * goals while it runs, and neither once it is over. The stolen gold is filled in whatever the
 * phase. OnInit prepares the timer and the row list, which OnShow relies on and OnDispose gives
 * up.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;

namespace Murvel.Client.Company;

/// <summary>A contest of raiding clans: its goals, who has reached them and for what, and how much gold the player's clan has brought home.</summary>
[TypeKey<DialogController>(ClanPvPChallengeDialog.Id)]
public sealed class ClanPvPChallengeDialog : ModalDialogController
{
    public const string Id = "clan_pvp_challenge";

    [Authored] private ModestTimerController _timer;
    [Authored] private SceneObject _countdownRoot;
    [Authored] private SceneObject _challengeRoot;
    [Authored] private ClanPvPChallengeRowController _rowPrefab;
    [Authored] private SceneObject _rowsRoot;
    [Authored] private Text _stolenGoldAmount;

    private InstantiableUiList<ClanPvPChallengeRowController> _rows = null!;

    protected override void OnInit()
    {
        _timer.Init(_manager);
        _rows = new(_rowPrefab, _rowsRoot, _manager);
    }

    protected override void OnDispose()
    {
        _timer.Dispose();
        _rows.Dispose();
    }

    protected override void OnShow()
    {
        var (model, now) = (_manager.RunningPlayer.ClanPvP, _manager.TsNow.Now);
        var challenge = model.Description.Challenge;
        // A start 90 ahead gives a toStart of 90 and the countdown; at the start itself it is 0
        // and the contest runs; at the end toEnd is 0 and it is over. The cap keeps a far-off end
        // from overflowing in the cast.
        var (toStart, toEnd) = ((int)(challenge.StartTs - now), (int)Math.Min(challenge.EndTs - now, int.MaxValue));
        var isRunning = toStart < 1 && toEnd > 0;
        // The mark is only ever set here: opening the window outside the contest leaves it as it
        // was.
        model.ChallengeNotificationShown |= isRunning;
        _countdownRoot.SetActive(toStart > 0);
        _timer.Setup(toStart);
        _challengeRoot.SetActive(isRunning);
        if (isRunning)
            SetupChallenge();
        _stolenGoldAmount.Value = _manager.ClanPvPManager.TotalStolenGold.ToStringLookup();
    }

    private void SetupChallenge() =>
        _rows.Fill(_manager.RunningPlayer.ClanPvP.Description.Challenge.Rows, static (row, goal) => row.Setup(goal));

    protected override void OnHide() => _timer.StopCoroutine();
}
