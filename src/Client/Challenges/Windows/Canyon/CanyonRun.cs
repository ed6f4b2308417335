/*
 * Drives a canyon run through the steps that the server must confirm. Start, Stop and Retry are
 * the entry points; each checks the local state, sends its request and changes the challenge model
 * or opens the next window in the callback. New runs, further waves and retries all pass through
 * the ladder's lock check and StartAtServer. A failed start or finish ends in a message, and the
 * caller's onStarted is then not run.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Model.Challenges;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Challenges;

/// <summary>The steps of a run in the arena that need the server's word: starting, going on, trying again and finishing.</summary>
public sealed class CanyonRun(GameManager manager)
{
    /// <summary>Seconds until the player sees that the game waits.</summary>
    private const float WaitDelay = 2;

    private CanyonChallengeModel Challenge => manager.RunningPlayer.CanyonChallengeModel;
    private CanyonLadderManager Ladder => manager.LadderManager.CanyonLadderManager;
    private ShowMessageNotifyDialog? Message => manager.DialogsManager.Get<ShowMessageNotifyDialog>();
    private bool IsVip => manager.RunningPlayer.Vips.Global.IsActive;
    /// <summary>
    /// Over means cancelled or with rewards already rolled; such a run can be neither continued nor
    /// stopped with a question.
    /// </summary>
    private bool IsOver => Challenge.IsCanceled || Challenge.IsRewardsCalculated();

    /// <summary>The next wave after one that was won, else a new run.</summary>
    public void Start(Action onStarted)
    {
        // A run that is over falls through to the branches for a new one, even if it stands just
        // after a wave. If the ladder model is marked finished, that has to be settled with the
        // server before a new run may start.
        if (Challenge.IsAfterWave() && !IsOver)
            StartNextWave(onStarted);
        else if (!Ladder.Model.IsChallengeFinished)
            StartNewRun(onStarted);
        else
            Ladder.FinishChallenge(success => AfterFinish(success, () => StartNewRun(onStarted)));
    }

    /// <summary>Asks first if the player could go on.</summary>
    public void Stop()
    {
        // A run that is over has nothing left to lose, so it is finished without asking.
        if (IsOver)
            Finish();
        else
            Message?.ShowConfirmCancel("ui_arena_window_stop_header", "ui_arena_window_stop_description_1", Finish);
    }

    public void Retry()
    {
        // No price means that this retry is free, so the shop is passed by.
        if (Challenge.GetRetryPrice(IsVip) is not { } price)
        {
            ProcessRetry();
            return;
        }

        var options = new ShopV2DonutOptions
        {
            ModalDialogId = CanyonChallengeDialog.Id,
            AnalyticsVia = "coins_click",
            AnalyticsSubVia = "donut",
        };
        // BuyRetry is handed over as a callback; the purchase request is sent from there, not
        // here.
        manager.DialogsManager.DonutDealer.GoldHandle("retry_canyon", price.Amount, () => BuyRetry(price.Amount), options);
    }

    private void StartNewRun(Action onStarted)
    {
        if (!CheckUnlockedByLadder())
            return;

        // Comes after the lock check, so a refused start leaves the ladder model as it was.
        Ladder.Model.Reset();
        StartAtServer(() =>
        {
            var world = manager.RunningWorld;
            // Activated in the callback, so the local run begins at the time of the server's
            // consent and not at the click.
            Challenge.Activate(world.TsNow.Now);
            world.Statistic.AddCounterKey(
                world.References.CanyonChallengeDescription.ActivationAnalyticCounter, Challenge.AttemptsCount.ToStringLookup());
            manager.AnalyticsManager.SendFullEquip();
            onStarted();
        });
    }

    private void StartNextWave(Action? onStarted)
    {
        if (!CheckUnlockedByLadder())
            return;

        StartAtServer(() =>
        {
            // The wave number moves on after the server has agreed; a refusal leaves the player at
            // the same wave.
            Challenge.NextWave();
            onStarted?.Invoke();
        });
    }

    /// <summary>
    /// Shows the refusal itself, so callers just return on false.
    /// </summary>
    private bool CheckUnlockedByLadder()
    {
        if (Ladder.IsUnlockedByLadder(out var cooldown))
            return true;

        Message?.ShowCanyonStartFail(cooldown);
        return false;
    }

    /// <summary>
    /// A refusal by the server carries no cooldown, hence the 0, unlike the check above, which
    /// passes the remaining one.
    /// </summary>
    private void StartAtServer(Action next) => Ladder.StartChallenge(success =>
    {
        if (success)
            next();
        else
            Message?.ShowCanyonStartFail(0);
    });

    private void AfterFinish(bool success, Action next)
    {
        if (success)
            next();
        else
            Message?.ShowCanyonFinishFail();
    }

    private void Finish()
    {
        // Rewards are rolled once per run; a run that is already over through its rewards must not
        // roll them again.
        if (!Challenge.IsRewardsCalculated())
            Challenge.RollRewards();

        // Finishing clears the run.
        var run = Ladder.Model;
        var (wave, score, time) = (Challenge.WaveNumber, run.Score, (int)run.GetTotalTime());
        // Null for a run that was not under an active ladder, which then matches no ladder id in
        // the callback and shows no result.
        var countsFor = run.LadderWasActive ? run.ParticipateLadderId : null;
        Ladder.FinishChallengeWithLadder(success => AfterFinish(success, () =>
        {
            // The ladder may have ended or changed while the server was answering. The result
            // window appears just when the running ladder is the one the run was played for.
            if (CanyonChallengeDialogContextFactory.GetLadder(manager) is not { State.IsRunning: true } ladder || ladder.Id != countsFor)
                return;

            ladder.SetPlayerScore(score);
            // With a threshold of 100, a score of 80 is still before qualification. A score of 100
            // or more is newly qualified if the player has no record in the ladder's list, else it
            // is a rating.
            var result = score < ladder.QualificationScore
                    ? CanyonChallengeDialogContextFactory.CreateBeforeQualificationContext(wave, score, time, manager)
                : ladder.PlayerRecordIfHasInLadderRecords is null
                    ? CanyonChallengeDialogContextFactory.CreateNowQualifiedContext(score, time, manager)
                : CanyonChallengeDialogContextFactory.CreateRatingContext(score, time, manager);
            if (result is not null)
                manager.DialogsManager.Get<CanyonChallengeFinishDialog>()?.Show(result);
        }));
    }

    private void BuyRetry(int price)
    {
        var maintenance = manager.IngameMaintenance;
        // Registered before the request goes out, so that even an immediate answer finds the
        // action to remove.
        maintenance.AddActionInProgress(maintenance.UseCases.ArenaRetry, WaitDelay);
        // The second argument joins the retry count and the time in whole seconds: retry 2 at
        // 1700.6 gives 2_1700.
        manager.GoldShopManager.ServerWallets.RequestBuyArenaRestart(
            Challenge.RetryCount, $"{Challenge.RetryCount}_{(long)manager.TsNow.Now}", price, () => OnAnswer(true), () => OnAnswer(false));

        // Both outcomes come through here, so the waiting state ends after a failed payment too.
        void OnAnswer(bool isPaid)
        {
            maintenance.RemoveActionInProgress(maintenance.UseCases.ArenaRetry);
            if (isPaid)
                ProcessRetry();
        }
    }

    private void ProcessRetry()
    {
        Challenge.Retry(IsVip);
        // The challenge dialog stays open until the server has accepted the start, so a refusal
        // leaves the player where the retry was chosen.
        StartNextWave(() => manager.DialogsManager.Find<CanyonChallengeDialog>()?.Hide());
    }
}
