/*
 * Accompanies one battle pass during a battle: it runs its scenario, collects its rewards on
 * request and reports each granted one. CollectRewards allows one process at a time and holds it
 * in a field until the callback clears it. Grants arrive separately through the RewardGranted
 * event, whichever way the collection was started.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Story;
using Murvel.Model.Support;

namespace Murvel.Client.Story;

/// <summary>Collects the rewards of one battle pass, and reports them.</summary>
public sealed class BattlepassController : BattleBehaviour
{
    private BattlepassCollectRewardsProcess? _collectRewardsProcess;
    private ScenarioController? _scenario;

    public BattlepassController(BattleController battle, BattlepassModel battlepass) : base(battle)
    {
        Battlepass = battlepass;
        Listen(battlepass.LevelRewards, nameof(battlepass.LevelRewards.RewardGranted), OnBattlepassLevelRewardGranted);
    }

    public BattlepassModel Battlepass { get; }

    public void InitBehaviorDesignerIntegration()
    {
        // May be called repeatedly; a scenario is created once, and only for a pass that has a
        // behaviour.
        if (_scenario is not null || Battlepass.Description.Behaviour is not { } behaviour)
            return;
        _scenario = ScenarioController.Create(Manager, Battle.Owner, behaviour);
        _scenario.Battlepass = Battlepass;
    }

    /// <summary>Ignored while an earlier call is still waiting for the server.</summary>
    /// <param name="onComplete">Gets what was collected; it isn't called after a failure.</param>
    public void CollectRewards(Action<List<BattlepassReward>>? onComplete)
    {
        if (_collectRewardsProcess is not null)
            return;

        // Stored before Collect is called, because without server rewards the callback runs inside
        // that call. Storing it afterwards would put a finished process back into the field and
        // block later collections.
        _collectRewardsProcess = new BattlepassCollectRewardsProcess(Battlepass, Manager);
        _collectRewardsProcess.Collect((success, process) =>
        {
            // Cleared first, so that onComplete may start another collection.
            _collectRewardsProcess = null;
            if (success)
                onComplete?.Invoke(process.Rewards);
            else
                Manager.DialogsManager.Get<ShowMessageNotifyDialog>()?.ShowBattlepassCollectRewardsFail();
        });
    }

    public override void Dispose()
    {
        base.Dispose();
        // If the server answers after this, the process no longer collects the rewards locally.
        _collectRewardsProcess?.Cancel();
        _scenario?.Dispose();
    }

    private void OnBattlepassLevelRewardGranted(BattlepassLevelRewardDescription granted, BattlepassModel battlepass)
    {
        var (reward, passId) = (granted.Reward, battlepass.Description.Id);
        // A free reward is reported under the id of the pass alone, others with their line added,
        // such as "pass_line".
        var subSource = granted.AnalyticsTrackAsFree ? passId : $"{passId}_{granted.LevelRewardLineId}";
        var amount = reward.GetAmount();
        if (amount > 0 && reward.CodexPet is { } pet)
        {
            Manager.AnalyticsManager.SendMurvelSpecies(
                AnalyticsMurvelSpeciesContext.FromDnaGained().UpdateDnaFields(pet, amount, "battlepass", subSource, World));
        }

        if (amount > 0 && reward.GetClientAnalyticsResourceId() is { Length: > 0 } resource)
            Manager.AnalyticsManager.SendResourceGainedFromBattlepassSoft(resource, amount, subSource, granted.Level);
        // Checked for every grant, even one without an amount to report.
        if (battlepass.ShouldOfferLineUpgrade())
            Battle.BattleDialogsPresenter.Add(new BattlepassDoubleDialogPresenter(Battle, battlepass));
    }
}
