/*
 * Shows a list of rewards as cells, with a locked and a collected mark that the caller sets
 * independently. Init makes the list that Show fills, so it has to come first.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Story;

/// <summary>What a page of the diary gives on one of its lines.</summary>
public sealed class SettlerDiaryRewardLine : ControllerBase
{
    [Authored] private RewardItemController _rewardPrefab;
    [Authored] private SceneObject _rewardsRoot;
    [Authored] private SceneObject _locked;
    [Authored] private SceneObject _collected;

    private InstantiableUiList<RewardItemController> _rewards = null!;

    public void Init(GameManager manager) => _rewards = new(_rewardPrefab, _rewardsRoot, manager);

    public void Show(List<SingleRewardInfo> rewards, bool isLocked, bool isCollected)
    {
        _rewards.Fill(rewards, static (cell, reward) => cell.Show(reward));
        // Both marks are set at every call, or those of the page shown before would remain.
        _locked.SetActive(isLocked);
        _collected.SetActive(isCollected);
    }
}
