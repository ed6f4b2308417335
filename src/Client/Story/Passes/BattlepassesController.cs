/*
 * Keeps one BattlepassController for each pass in the system and forwards the events of the battle
 * to them. Passes that exist at the start are added in the constructor, later ones through OnAdd
 * and OnRemove. OnFrame drives the pass system and the cyclic seasons. When a level of the story
 * pass is completed, its rewards are collected and shown together with the technologies of that
 * level.
 */
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Story;

namespace Murvel.Client.Story;

/// <summary>Runs the battle passes while a location is played.</summary>
public sealed class BattlepassesController : BattleBehaviour, IBattlePart
{
    private readonly Dictionary<BattlepassModel, BattlepassController> _battlepasses = [];
    private readonly BattlepassCyclicLifetimeController _cyclicLifetimeController;
    private bool _activateInBattle;

    public BattlepassesController(BattleController battle) : base(battle)
    {
        foreach (var pass in System.Battlepasses.Battlepasses.Values)
            HandleBattlepassAdd(pass);
        _cyclicLifetimeController = new BattlepassCyclicLifetimeController(battle);
        Listen(System.Battlepasses, nameof(System.Battlepasses.OnAdd), HandleBattlepassAdd);
        Listen(System.Battlepasses, nameof(System.Battlepasses.OnRemove), HandleBattlepassRemove);
        // Reads the story pass here, so it must exist before this controller is built.
        Listen(Story, nameof(Story.OnLevelCompleted), OnBattlepassStoryLevelCompleted);
    }

    private BattlepassSystem System => World.BattlepassSystem;

    private BattlepassModel Story => System.BattlepassStory.BattlepassModel;

    public BattlepassController? GetBattlepassController(BattlepassModel battlepass) => _battlepasses.GetValueOrDefault(battlepass);

    public void SetBattle(bool active)
    {
        System.SetBattle(active);
        // Kept for passes that are added during the battle: HandleBattlepassAdd starts their
        // scenario itself. Leaving the battle doesn't end running scenarios, which last until
        // their controller is disposed.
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
    }

    public void OnFrame()
    {
        System.Update();
        _cyclicLifetimeController.Update();
        System.TaskSystem.DebugTasksLeak();
        // Checked after the updates, so a task they complete is replaced in the same frame.
        if (System.PinnedTask.Task is { IsCompleted: true })
            System.PinnedTask.FallbackPin();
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
        // Removes and disposes together, so a pass without a controller is simply passed over.
        if (_battlepasses.Remove(pass, out var controller))
            controller.Dispose();
    }

    private void OnBattlepassStoryLevelCompleted(int level) =>
        GetBattlepassController(Story)?.CollectRewards(rewards => ShowLevelUpDialogWithTechnologies(rewards, level));

    private void ShowLevelUpDialogWithTechnologies(List<BattlepassReward> rewards, int level)
    {
        var ofLevel = Story.Levels.GetLevel(level).Lines.Values.SelectMany(static line => line.Rewards);
        // ToList completes the filter before AddRange changes the list that the filter reads. With
        // 2 rewards collected and 1 technology not among them, the dialog shows 3.
        rewards.AddRange(ofLevel.Where(reward => reward.IsTechnology && !rewards.Contains(reward)).ToList());
        if (rewards.Count > 0)
            Manager.DialogsManager.Get<CompleteDialog>()?.ShowLevelUpWithTechnologies(rewards);
    }
}
