/*
 * Looks at the cyclic seasons about once a second, or in the next frame after a trigger. A season
 * without a pass gets the chance to create one, and one whose period is over goes to Finish, which
 * closes it directly or starts a collection. While collections are in the list, Update does
 * nothing but wait for them, and then shows their rewards together in one dialog.
 */
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Story;

namespace Murvel.Client.Story;

/// <summary>Pays out and closes seasons that are over, and opens the next ones.</summary>
public sealed class BattlepassCyclicLifetimeController : BattleBehaviour
{
    /// <summary>Seconds.</summary>
    private const float Period = 1;

    private readonly List<BattlepassCollectRewardsProcess> _collectRewardsProcesses = [];
    private bool _canUpdate;
    private float _updateTimer;

    public BattlepassCyclicLifetimeController(BattleController battle) : base(battle)
    {
        var bus = World.WorldEventBus;
        // A completed task or quest step can change what is due, so the next look isn't left to
        // the timer.
        Listen(bus, nameof(bus.OnBattlepassTaskCompleted), (BattlepassTaskModel _) => TriggerUpdateTimer());
        Listen(bus, nameof(bus.OnQuestSubjectCompleted), (QuestSubjectModel _) => TriggerUpdateTimer());
    }

    public void AfterLoadingScreenVanishes() => _canUpdate = true;

    /// <summary>Has the seasons looked at in the next frame.</summary>
    public void TriggerUpdateTimer() => _updateTimer = Period;

    public void Update()
    {
        _updateTimer += Battle.Stage.Time.Delta;
        if (_updateTimer < Period)
            return;

        // Reset even before updates are allowed, so a trigger that comes during loading is spent
        // without effect.
        _updateTimer = 0;
        if (!_canUpdate)
            return;

        // A season stays open while its rewards are being collected. Without this return, the next
        // look would start a second process for it.
        if (_collectRewardsProcesses.Count > 0)
        {
            ProcessCollectRewards();
            return;
        }

        foreach (var cyclic in World.BattlepassSystem.BattlepassCyclics.Battlepasses.Values)
        {
            if (cyclic.BattlepassModel is not { } pass)
                cyclic.TryCreateBattlepassIfNeeded();
            else if (!cyclic.IsActivePeriod())
                Finish(cyclic, pass);
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        _collectRewardsProcesses.ForEach(static process => process.Cancel());
        _collectRewardsProcesses.Clear();
    }

    private void Finish(BattlepassCyclicModel cyclic, BattlepassModel pass)
    {
        // Comes before the check for rewards, so that levels reached through these scores are
        // counted in it.
        pass.CollectAllTaskScores();
        if (!pass.Levels.HasRewardsAvailableToCollect())
        {
            cyclic.TryFinishBattlepassIfNeeded();
            return;
        }

        var process = new BattlepassCollectRewardsProcess(pass, Manager);
        _collectRewardsProcesses.Add(process);
        process.Collect((success, _) =>
        {
            // After a failure the season stays unfinished. The next look clears the list, and the
            // one after that tries again with a new process.
            if (success)
                cyclic.TryFinishBattlepassIfNeeded();
        });
    }

    private void ProcessCollectRewards()
    {
        // One unanswered request holds back the dialog for the others too.
        if (_collectRewardsProcesses.Exists(static process => process.Status == BattlepassCollectRewardsProcess.Result.None))
            return;

        // Processes that failed add nothing here, and if nothing was collected no dialog appears.
        var rewards = _collectRewardsProcesses.SelectMany(static process => process.Rewards).ToList();
        _collectRewardsProcesses.Clear();
        if (rewards.Count > 0)
            Battle.BattleDialogsPresenter.Add(new BattlepassCompleteDialogPresenter(Manager, rewards));
    }
}
