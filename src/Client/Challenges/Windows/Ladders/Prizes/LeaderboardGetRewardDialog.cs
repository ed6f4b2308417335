/*
 * Shows the lines of a reward, with any gold added, beside the sprite of a tier. The setters fill
 * the dialog apart from each other, and OnHide runs the stored callback. SetReward needs the cells
 * that OnInit sets up.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>A tier's reward by its preview, with gold on top.</summary>
[TypeKey<DialogController>("leaderboard_get_reward")]
public sealed class LeaderboardGetRewardDialog : ModalDialogController
{
    [Authored] private Image _tierImage;
    [Authored] private LootBoxContentView _cells;

    private Action? _onHideCallback;

    public void SetReward(IReward? reward, int goldAmount)
    {
        var world = _manager.RunningWorld;
        // A null reward gives an empty list, so gold can still be shown alone.
        List<SingleRewardInfo> lines = reward is null ? [] : [.. RewardInfo.Create(reward, world).GetInfo()];
        if (goldAmount > 0)
        {
            var gold = SingleRewardInfo.ForResource(world.References.ResourceViewDescriptions["gold"], goldAmount, world);
            // Replaces whatever rarity ForResource gave the line.
            gold.Rarity = Rarity.Common;
            lines.Add(gold);
        }

        _cells.Show(lines);
    }

    public void SetTierSprite(string spriteId) => _tierImage.ShowSprite(spriteId);

    public void SetHideCallback(Action? onHide) => _onHideCallback = onHide;

    protected override void OnInit() => _cells.Init(_manager);

    protected override void OnShow()
    {
    }

    /// <summary>
    /// Emptied before the call, so a stored callback does not run again at the next hide.
    /// </summary>
    protected override void OnHide() => Interlocked.Exchange(ref _onHideCallback, null)?.Invoke();
}
