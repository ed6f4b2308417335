/*
 * Puts one of a tier's rewards into a cell, with icon, tooltip and rarity from the reward's view
 * and the amount from its container. Fill spreads a list of rewards over a fixed array of cells
 * and calls Init for each cell in use.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Challenges;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Challenges;

/// <summary>One of a tier's rewards.</summary>
public sealed class LadderCellItemController : ControllerBase
{
    [Authored] private RewardItemController _cell;
    [Authored] private SceneObject _clanIcon;

    /// <summary>Shows as many of the rewards as there are cells.</summary>
    public static void Fill(LadderCellItemController[] cells, GameManager manager, IReadOnlyList<LadderTierRewardContainer> rewards)
    {
        for (var i = 0; i < cells.Length; i++)
        {
            // With 4 cells, 2 rewards leave the last two hidden, and of 6 rewards the first 4 are
            // shown.
            cells[i].Owner.SetActive(i < rewards.Count);
            if (i < rewards.Count)
                cells[i].Init(manager, rewards[i]);
        }
    }

    public void Init(GameManager manager, LadderTierRewardContainer description)
    {
        var view = description.RewardView;
        _cell.ShowCustomIcon(view.Icon, LadderTooltipBuilder.BuildTooltip(manager.RunningWorld, view), view.Rarity, description.Amount);
        _clanIcon.SetActive(view.ShowClanIcon);
    }
}
