/*
 * Shows a bundle of levels with its first rewards and its price, and leads to buying it or to its
 * full list of rewards. Init creates the reward list and the handlers, so it must precede Setup;
 * the handlers then use whichever bundle Setup stored last.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Pools;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>The card of a bundle of levels.</summary>
public sealed class BattlepassBuyLevelItem : ControllerBase
{
    [Authored] private Text _headerText;
    [Authored] private RewardItemController _rewardPrefab;
    [Authored] private SceneObject _rewardsRoot;
    [Authored] private Button _moreInfo;
    [Authored] private CombinedPriceButton _combinedPriceButton;
    [Authored] private int _cellCount = 6;

    private InstantiableUiList<RewardItemController> _rewards = null!;
    private BattlepassLevelBundle _bundle = null!;

    public void Init(GameManager manager)
    {
        _rewards = new(_rewardPrefab, _rewardsRoot, manager);
        Listen(_combinedPriceButton, nameof(CombinedPriceButton.Clicked), () => _bundle.Buy());
        Listen(_moreInfo, nameof(Button.Clicked), () => manager.DialogsManager.Get<BattlepassBuyLevelRewardsDialog>()?.Show(_bundle));
    }

    public void Setup(BattlepassLevelBundle bundle)
    {
        _bundle = bundle;
        // A bundle without rewards hides the whole card, though the rest is still filled in.
        Owner.SetActive(bundle.HasRewards);
        _headerText.SetLocalizedText((bundle.Levels == 1 ? "ui_bp_buy_one_level" : "ui_bp_buy_several_levels").ToLocalized(bundle.Levels));
        // With six cells, a bundle of nine rewards shows the first six; the rewards dialog gets
        // the bundle itself and so has them all.
        _rewards.Fill(bundle.Rewards.Take(_cellCount));
        _moreInfo.Owner.SetActive(bundle.Rewards.Count >= _cellCount);
        bundle.ShowPrice(_combinedPriceButton);
    }
}
