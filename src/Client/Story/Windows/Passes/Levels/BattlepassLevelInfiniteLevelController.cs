/*
 * Shows the repeating level with its rewards and the number of repeats to collect. Init creates
 * the reward list and the click handler, and Setup stores the pass that the handler claims from. A
 * click claims for the whole pass, not just for this level.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>The last level of a pass, which repeats, and how many of its repeats wait to be claimed.</summary>
public sealed class BattlepassLevelInfiniteLevelController : ControllerBase
{
    [Authored] private RewardItemController _rewardPrefab;
    [Authored] private SceneObject _rewardsRoot;
    [Authored] private Text _counter;
    [Authored] private SceneObject _counterInfinite;
    [Authored] private Button _button;

    private InstantiableUiList<RewardItemController> _rewards = null!;
    private BattlepassModel? _battlepass;

    public void Init(GameManager manager)
    {
        _rewards = new(_rewardPrefab, _rewardsRoot, manager);
        Listen(_button, nameof(Button.Clicked), () => _battlepass?.ClaimRewards(manager));
    }

    /// <summary>None hides it.</summary>
    public void Setup(BattlepassLevel? level)
    {
        Owner.SetActive(level is not null);
        if (level is null)
            return;

        _battlepass = level.Battlepass;
        // Follows the player into the repeats: if the repeating level is 50, a pass at 53 shows
        // level 53 and a pass at 20 shows level 50.
        var shown = _battlepass.Levels.GetLevel(Math.Max(level.Level, _battlepass.Level));
        // First throws if no line has rewards, so the level shown must have at least one.
        var line = shown.Lines.Values.First(static one => one.Rewards.Count > 0);
        var waiting = _battlepass.Levels.CountOverflowLevelsWithCanCollectRewards(line.Description.Id);
        // OfType drops the nulls left by rewards without a description.
        _rewards.Fill(
            line.Rewards.Select(static reward => reward.GetDescriptionOrNull()?.Reward).OfType<RewardDescription>(),
            (cell, reward) => cell.Setup(reward, disabled: shown.CanCollectAnyLine));
        _button.Owner.SetActive(shown.CanCollectAnyLine);
        // Either the count or the infinite sign shows: three waiting give "x3", none gives an
        // empty text and the sign.
        _counter.Value = waiting > 0 ? $"x{waiting}" : "";
        _counterInfinite.SetActive(waiting < 1);
    }
}
