using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Story;

/// <summary>All rewards of a bundle of levels, where its card has no room for them.</summary>
[TypeKey<DialogController>("battlepass_buy_level_rewards")]
public sealed class BattlepassBuyLevelRewardsDialog : ModalDialogController
{
    [Authored] private RewardItemController _template;
    [Authored] private SceneObject _rewardsRoot;
    [Authored] private CombinedPriceButton _combinedPriceButton;

    private InstantiableUiList<RewardItemController> _rewards = null!;
    private BattlepassLevelBundle? _bundle;

    public void Show(BattlepassLevelBundle bundle)
    {
        _bundle = bundle;
        _rewards.Fill(bundle.Rewards);
        bundle.ShowPrice(_combinedPriceButton);
        Show();
    }

    protected override void OnInit()
    {
        _rewards = new(_template, _rewardsRoot, _manager);
        Listen(_combinedPriceButton, nameof(CombinedPriceButton.Clicked), Buy);
    }

    protected override void OnShow()
    {
    }

    protected override void OnHide() => _bundle = null;

    private void Buy()
    {
        var bundle = _bundle;
        Hide();
        bundle?.Buy();
    }
}
