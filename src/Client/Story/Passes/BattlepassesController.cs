using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Story;

namespace Murvel.Client.Story;

/// <summary>Runs the battle passes while a location is played.</summary>
public sealed class BattlepassesController : BattleBehaviour, IBattlePart
{
    private const int FirstPage = 1;

    /// <summary>Seconds between two looks for finished tasks.</summary>
    private const double ClaimPeriod = 1;

    private readonly Dictionary<BattlepassModel, BattlepassController> _battlepasses = [];
    private readonly BattlepassCyclicLifetimeController _cyclicLifetimeController;
    private bool _activateInBattle;
    private double _nextClaim;

    public BattlepassesController(BattleController battle) : base(battle)
    {
        foreach (var pass in System.Battlepasses.Battlepasses.Values)
            HandleBattlepassAdd(pass);
        _cyclicLifetimeController = new BattlepassCyclicLifetimeController(battle);
        Listen(System.Battlepasses, nameof(System.Battlepasses.OnAdd), HandleBattlepassAdd);
        Listen(System.Battlepasses, nameof(System.Battlepasses.OnRemove), HandleBattlepassRemove);
        Listen(Story, nameof(Story.OnLevelCompleted), OnBattlepassStoryLevelCompleted);
    }

    private BattlepassSystem System => World.BattlepassSystem;

    private BattlepassModel Story => System.BattlepassStory.BattlepassModel;

    public BattlepassController? GetBattlepassController(BattlepassModel battlepass) => _battlepasses.GetValueOrDefault(battlepass);

    public void SetBattle(bool active)
    {
        System.SetBattle(active);
        _activateInBattle = active;
        if (!active)
            return;

        foreach (var controller in _battlepasses.Values)
            controller.InitBehaviorDesignerIntegration();
    }

    public void AfterLoadingScreenVanishes()
    {
        System.PinnedTask.LoadPinnedTask();
        _cyclicLifetimeController.AfterLoadingScreenVanishes();
        TellWhatIsTaught();
    }

    public void OnFrame()
    {
        System.Update();
        _cyclicLifetimeController.Update();
        ClaimStoryTask();
        if (System.PinnedTask.Task is not { IsCompleted: true })
            return;

        System.PinnedTask.FallbackPin();
        System.PinnedTask.PinStory();
    }

    public override void Dispose()
    {
        base.Dispose();
        _cyclicLifetimeController.Dispose();
        foreach (var controller in _battlepasses.Values)
            controller.Dispose();
        _battlepasses.Clear();
    }

    private void HandleBattlepassAdd(BattlepassModel pass)
    {
        var controller = _battlepasses[pass] = new BattlepassController(Battle, pass);
        if (_activateInBattle)
            controller.InitBehaviorDesignerIntegration();
    }

    private void HandleBattlepassRemove(BattlepassModel pass)
    {
        if (_battlepasses.Remove(pass, out var controller))
            controller.Dispose();
    }

    /// <summary>There is nothing to choose in the Log, so nobody has to open it for each page. In the open Log the player claims.</summary>
    private void ClaimStoryTask()
    {
        var now = Battle.Stage.Time.Now;
        if (now < _nextClaim)
            return;
        _nextClaim = now + ClaimPeriod;
        if (!Battle.IsPlaying || Battle.HasDialogs() || Battle.Leisure is not { IsFighting: false })
            return;
        Story.AllTasks.FirstOrDefault(static task => task is { IsCompleted: true, IsRewardCollected: false })?.CollectReward();
        GetBattlepassController(Story)?.RetryInPlay();
    }

    private void OnBattlepassStoryLevelCompleted(int level)
    {
        if (Manager.DialogsManager.FullscreenDialogHost?.Current is BattlepassDialog)
        {
            GetBattlepassController(Story)?.CollectRewards(rewards => ShowLevelUpDialogWithTechnologies(rewards, level));
            return;
        }

        var taught = Story.Levels.GetLevel(level).Lines.Values.SelectMany(static line => line.Rewards)
            .Select(static reward => reward.GetTechnologyOrNull()).OfType<TechnologyDescription>()
            .Where(IsInReach).ToList();
        // Whoever has just begun has yet to hear of the Log.
        if (level > FirstPage)
            World.Player.TechnologiesModel.Untold.AddRange(taught);
        TellWhatIsTaught();
        GetBattlepassController(Story)?.CollectRewardsInPlay();
    }

    /// <summary>Whoever looks round a valley can't make anything yet, and hears of it at home.</summary>
    private void TellWhatIsTaught()
    {
        var untold = World.Player.TechnologiesModel.Untold;
        if (untold.Count == 0 || !Battle.IsHome)
            return;
        Battle.BattleUiController.Container.BattleNotificationController.Queue.AddNotification(new LogPageNotificationModel([.. untold]));
        untold.Clear();
    }

    /// <summary>What is raised at a place of its own isn't in the builder, and the story leads there.</summary>
    private bool IsInReach(TechnologyDescription technology) =>
        World.References.Buildings.GetValueOrDefault(technology.Recipe.ResultId) is not { UpgradeList: [{ ShowInMenu: false }, ..] };

    private void ShowLevelUpDialogWithTechnologies(List<BattlepassReward> rewards, int level)
    {
        var ofLevel = Story.Levels.GetLevel(level).Lines.Values.SelectMany(static line => line.Rewards);
        rewards.AddRange(ofLevel.Where(reward => reward.IsTechnology && !rewards.Contains(reward)).ToList());
        if (rewards.Count > 0)
            Manager.DialogsManager.Get<CompleteDialog>()?.ShowLevelUpWithTechnologies(rewards);
    }
}
