/*
 * Fills one row with a goal's state, amount, clan and reward cells. Init must run before Setup,
 * since it makes the reward list and keeps the manager through which ShowReward finds the items.
 * Setup sets each part anew, so a row can be given another goal.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Company;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Company;

/// <summary>A goal of the contest, the clan that it belongs to, and what it brings.</summary>
public sealed class ClanPvPChallengeRowController : ControllerBase, IInstantiableUiElement
{
    [Authored] private SceneObject _complete;
    [Authored] private SceneObject _active;
    [Authored] private SceneObject _inactive;
    [Authored] private Text _counter;
    [Authored] private Text _clanName;
    [Authored] private TooltipItemCell _rewardPrefab;
    [Authored] private SceneObject _rewardsRoot;

    private GameManager _manager = null!;
    private InstantiableUiList<TooltipItemCell> _rewards = null!;

    public void Init(GameManager manager) => (_manager, _rewards) = (manager, new(_rewardPrefab, _rewardsRoot, manager));

    public void Dispose() => _rewards.Dispose();

    public void Setup(ClanPvPChallengeRowDescription goal)
    {
        _complete.SetActive(goal.IsComplete);
        // Being complete outranks being active: a goal with both flags shows only the complete
        // root, and exactly one of the three is on.
        _active.SetActive(goal is { IsActive: true, IsComplete: false });
        _inactive.SetActive(goal is { IsActive: false, IsComplete: false });
        _counter.Value = goal.Amount.ToStringLookup();
        _clanName.Value = goal.ClanName;
        _rewards.Fill(goal.Rewards, ShowReward);
    }

    private void ShowReward(TooltipItemCell cell, ClanPvPChallengeRewardDescription reward)
    {
        var world = _manager.RunningWorld;
        var item = world.References.InventoryStacks[reward.StackId];
        // The tooltip is handed over as a function and built only when that is called, while the
        // rarity is worked out now, from the player's present battlepass level.
        cell.Show(item.Sprite, item.GetRarity(world.Player.BattlepassLevel), reward.Amount, () => TooltipModel.BuildFromId(item.Id, world));
    }
}
