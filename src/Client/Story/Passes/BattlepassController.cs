using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Story;
using Murvel.Model.Support;

namespace Murvel.Client.Story;

/// <summary>Collects the rewards of one battle pass, and reports them.</summary>
public sealed class BattlepassController : BattleBehaviour
{
    /// <summary>Seconds until the server is asked again for what the player hasn't asked for.</summary>
    private const double RetryPeriod = 120;

    private BattlepassCollectRewardsProcess? _collectRewardsProcess;
    private double _nextTry = double.PositiveInfinity;
    private ScenarioController? _scenario;

    public BattlepassController(BattleController battle, BattlepassModel battlepass) : base(battle)
    {
        Battlepass = battlepass;
        Listen(battlepass.LevelRewards, nameof(battlepass.LevelRewards.RewardGranted), OnBattlepassLevelRewardGranted);
    }

    public BattlepassModel Battlepass { get; }

    public void InitBehaviorDesignerIntegration()
    {
        if (_scenario is not null || Battlepass.Description.Behaviour is not { } behaviour)
            return;
        _scenario = ScenarioController.Create(Manager, Battle.Owner, behaviour);
        _scenario.Battlepass = Battlepass;
    }

    /// <summary>Ignored while an earlier call is still waiting for the server.</summary>
    /// <param name="onComplete">Gets what was collected; it isn't called after a failure.</param>
    public void CollectRewards(Action<List<BattlepassReward>>? onComplete)
    {
        // The player has asked now, and gets an answer.
        if (_collectRewardsProcess is { IsInPlay: true } unasked)
            unasked.Cancel();
        if (_collectRewardsProcess is not null)
            return;

        _collectRewardsProcess = new BattlepassCollectRewardsProcess(Battlepass, Manager);
        _collectRewardsProcess.Collect((success, process) =>
        {
            _collectRewardsProcess = null;
            if (success)
                onComplete?.Invoke(process.Rewards);
            else
                Manager.DialogsManager.Get<ShowMessageNotifyDialog>()?.ShowBattlepassCollectRewardsFail();
        });
    }

    /// <summary>Collects while the player goes on playing. Nothing interrupts them; without the server the rewards wait.</summary>
    public void CollectRewardsInPlay()
    {
        if (_collectRewardsProcess is not null)
            return;

        _nextTry = double.PositiveInfinity;
        _collectRewardsProcess = new BattlepassCollectRewardsProcess(Battlepass, Manager, isInPlay: true);
        _collectRewardsProcess.Collect((success, _) =>
        {
            _collectRewardsProcess = null;
            if (!success)
                _nextTry = Battle.Stage.Time.Now + RetryPeriod;
        });
    }

    public void RetryInPlay()
    {
        if (Battle.Stage.Time.Now >= _nextTry)
            CollectRewardsInPlay();
    }

    public override void Dispose()
    {
        base.Dispose();
        _collectRewardsProcess?.Cancel();
        _scenario?.Dispose();
    }

    private void OnBattlepassLevelRewardGranted(BattlepassLevelRewardDescription granted, BattlepassModel battlepass)
    {
        var (reward, passId) = (granted.Reward, battlepass.Description.Id);
        var subSource = granted.AnalyticsTrackAsFree ? passId : $"{passId}_{granted.LevelRewardLineId}";
        var amount = reward.GetAmount();
        if (amount > 0 && reward.CodexPet is { } pet)
        {
            Manager.AnalyticsManager.SendMurvelSpecies(
                AnalyticsMurvelSpeciesContext.FromDnaGained().UpdateDnaFields(pet, amount, "battlepass", subSource, World));
        }

        if (amount > 0 && reward.GetClientAnalyticsResourceId() is { Length: > 0 } resource)
            Manager.AnalyticsManager.SendResourceGainedFromBattlepassSoft(resource, amount, subSource, granted.Level);
        // Nobody who has room goes to the inbox for a die. An open window lists what it is itself.
        if (reward.Item is { } item && World.Player.ShopInbox.TakeArrived(item.Id) && !Battle.HasDialogs())
            InventoryStackActionViewNotify.ShowNotify(Battle, item, amount, 0);
        var presenters = Battle.BattleDialogsPresenter;
        if (battlepass.ShouldOfferLineUpgrade() && !presenters.ContainsPresenter<BattlepassDoubleDialogPresenter>())
            presenters.Add(new BattlepassDoubleDialogPresenter(Manager, battlepass));
    }
}
