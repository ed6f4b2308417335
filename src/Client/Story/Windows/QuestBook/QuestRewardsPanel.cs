/*
 * Fills a list of reward cells for one quest and hides the whole panel when there is nothing to
 * give. Setup counts the cells in shown as it fills them, and that count is also the index of the
 * next cell. Init has to come first, as it makes the list.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Interface;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Data;

namespace Murvel.Client.Story;

/// <summary>What a quest gives: its experience first.</summary>
public sealed class QuestRewardsPanel : ControllerBase
{
    [Authored] private RewardItemController _rewardPrefab;
    [Authored] private SceneObject _rewardsRoot;

    private InstantiableUiList<RewardItemController> _rewards = null!;
    private GameManager _manager = null!;

    public void Init(GameManager manager) => (_manager, _rewards) = (manager, new(_rewardPrefab, _rewardsRoot, manager));

    public void Setup(Quest quest)
    {
        var (world, description, shown) = (_manager.RunningWorld, quest.Description, 0);
        if (description.FinishRewardExp > 0)
        {
            var tooltip = TooltipModel.BuildFromTermText("mur_exp_name", "mur_exp_desc", world);
            _rewards[shown++].ShowCustomIcon("icon/resource_experience", tooltip, Rarity.Common, description.FinishRewardExp);
        }

        // Room matters only once the quest is complete and its reward goes to the player's
        // inventory.
        var lacksRoom = quest.IsComplete && description.RewardToPlayerInventory && !world.QuestSystem.CheckPutRewardIntoInventory(quest);
        foreach (var reward in description.Rewards?.Rewards ?? [])
            _rewards[shown++].Setup(reward, lacksRoom);
        // Experience and two rewards make 3 cells; with neither, shown stays 0 and the panel is
        // switched off.
        _rewards.PreparePrefabsCountIfNeeded(shown);
        Owner.SetActive(shown > 0);
    }
}
