/*
 * Spreads a bundle's rewards over two lists and sells the bundle from the same window. OnInit
 * builds both lists, Show fills them and remembers the bundle, and hiding forgets it again.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Story;

/// <summary>All rewards of a bundle of levels in two rows, where its card has no room for them.</summary>
[TypeKey<DialogController>("battlepass_buy_level_rewards")]
public sealed class BattlepassBuyLevelRewardsDialog : ModalDialogController
{
    [Authored] private RewardItemController _template;
    [Authored] private SceneObject _line1Root;
    [Authored] private SceneObject _line2Root;
    [Authored] private int _maxRewardsPerLine = 7;
    [Authored] private CombinedPriceButton _combinedPriceButton;

    private InstantiableUiList<RewardItemController> _line1 = null!;
    private InstantiableUiList<RewardItemController> _line2 = null!;
    private BattlepassLevelBundle? _bundle;

    public void Show(BattlepassLevelBundle bundle)
    {
        _bundle = bundle;
        // The two filters are opposites, so a reward lands in exactly one line and keeps its
        // order. With seven per line, indexes 0 to 6 go to the first and 7 to 13 to the second;
        // then 14 goes to the first, 15 to the second, and so on.
        _line1.Fill([.. bundle.Rewards.Where((_, index) => !IsInSecondLine(index))]);
        _line2.Fill([.. bundle.Rewards.Where((_, index) => IsInSecondLine(index))]);
        // Index 7 is the first to reach the second line, so up to seven rewards leave it empty and
        // hidden.
        _line2Root.SetActive(bundle.Rewards.Count > _maxRewardsPerLine);
        bundle.ShowPrice(_combinedPriceButton);
        Show();
    }

    protected override void OnInit()
    {
        _line1 = new(_template, _line1Root, _manager);
        _line2 = new(_template, _line2Root, _manager);
        Listen(_combinedPriceButton, nameof(CombinedPriceButton.Clicked), Buy);
    }

    protected override void OnShow()
    {
    }

    protected override void OnHide() => _bundle = null;

    /// <summary>Both lines are filled up first, then they grow by turns.</summary>
    private bool IsInSecondLine(int index) => index >= _maxRewardsPerLine && (index < 2 * _maxRewardsPerLine || index % 2 == 1);

    private void Buy()
    {
        // Copied before Hide, because OnHide clears the field and the purchase would then be
        // silently skipped.
        var bundle = _bundle;
        Hide();
        bundle?.Buy();
    }
}
