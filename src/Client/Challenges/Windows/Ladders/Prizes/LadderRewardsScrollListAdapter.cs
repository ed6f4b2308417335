/*
 * Feeds tiers to the rows of a list: SetModel stores them and resets the item count, and
 * UpdateViewsHolder fills a row by its index.
 */
using Murvel.Client.Interface;
using Murvel.Model.Challenges;

namespace Murvel.Client.Challenges;

public sealed class LadderRewardsScrollListAdapter : ViewList<LadderRewardScrollView>
{
    private IReadOnlyList<LadderTier> _tiers = [];
    private LadderTier? _playerTier;
    private LadderTier? _highlightTier;

    public void SetModel(IReadOnlyList<LadderTier> tiers, LadderTier? playerTier = null, LadderTier? highlightTier = null)
    {
        (_tiers, _playerTier, _highlightTier) = (tiers, playerTier, highlightTier);
        // Comes after the fields are set, since filling a row reads them.
        ResetItems(tiers.Count);
        if (tiers.Count > 0)
            Stage.Ui.SelectFirst(Owner);
    }

    protected override void UpdateViewsHolder(ItemViewsHolder<LadderRewardScrollView> holder)
    {
        var tier = _tiers[holder.ItemIndex];
        holder.Item.SetData(tier, tier == _playerTier, tier == _highlightTier);
    }
}
