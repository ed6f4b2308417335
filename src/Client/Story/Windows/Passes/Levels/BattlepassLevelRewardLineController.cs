/*
 * Draws the rewards of one line at one level, with marks for collected, locked and in progress.
 * Init builds the list and the claim click, and Setup stores the line which that click reads.
 * Claiming goes to the line's pass and so isn't limited to this line.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Pools;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>The rewards of one line of one level.</summary>
public sealed class BattlepassLevelRewardLineController : ControllerBase
{
    [Authored] private RewardItemController _rewardPrefab;
    [Authored] private SceneObject _rewardsRoot;
    [Authored] private Button _claimRewardButton;
    [Authored] private SceneObject _collected;
    [Authored] private SceneObject _locked;
    [Authored] private SceneObject _inProgress;

    private InstantiableUiList<RewardItemController> _rewards = null!;
    private BattlepassLine? _model;

    public void Init(GameManager manager)
    {
        _rewards = new(_rewardPrefab, _rewardsRoot, manager);
        Listen(_claimRewardButton, nameof(Button.Clicked), () => _model?.Battlepass.ClaimRewards(manager));
    }

    /// <summary>Without rewards it is empty, so that the others stand beside the name of their line.</summary>
    public void Setup(BattlepassLine? line)
    {
        _model = line;
        // A missing line becomes an empty list. The checks of Count > 0 below therefore also prove
        // that line isn't null, which is what makes line! valid there.
        var rewards = line?.Rewards ?? [];
        _rewards.Fill(rewards, Show);
        _claimRewardButton.Owner.SetActive(line is { CanCollect: true });
        _collected.SetActive(rewards.Count > 0 && line!.IsCollected);
        _locked.SetActive(rewards.Count > 0 && !line!.IsUnlocked);
        // Doesn't look at the rewards, so an existing line without any is still marked while its
        // level is in progress.
        _inProgress.SetActive(line is { Level.IsInProgress: true });
    }

    private static void Show(RewardItemController cell, BattlepassReward reward)
    {
        // Technology is tried first. A reward without one must have a description, since the other
        // branch reads it without a null check.
        if (reward.GetTechnologyOrNull() is { } technology)
            cell.SetupTechnology(technology);
        else
            cell.Setup(reward.GetDescriptionOrNull()!.Reward, disabled: false);
    }
}
