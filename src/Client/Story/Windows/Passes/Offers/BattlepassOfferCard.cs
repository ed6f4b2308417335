/*
 * Fills an offer card with its texts and icons, a summed list of rewards, an optional bonus and a
 * button to buy. Init has to run first, since it creates the list that ShowGoods fills and ties
 * both buttons to the callbacks it is given. ShowGoods also stores the pack for the buy button.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Pools;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>One of the two offers of the <see cref="BattlepassDoubleDialog"/>.</summary>
public sealed class BattlepassOfferCard : ControllerBase
{
    [Authored] private Image[] _lineIcons;
    [Authored] private Text _title;
    [Authored] private Text _descriptionShort;
    [Authored] private Text _descriptionLong;
    [Authored] private RewardItemController _bonusRewardItem;
    [Authored] private RewardItemController _rewardPrefab;
    [Authored] private SceneObject _rewardsRoot;
    [Authored] private CombinedPriceButton _buyButton;
    [Authored] private Button _switchButton;
    [Authored] private SceneObject _emphasis;
    [Authored] private int _cellCount = 24;

    private InstantiableUiList<RewardItemController> _rewards = null!;
    private ShopV2PackModel? _pack;

    /// <param name="bringForward">Is called when the player clicks the card.</param>
    public void Init(GameManager manager, Action<ShopV2PackModel> buy, Action bringForward)
    {
        Listen(_switchButton, nameof(Button.Clicked), bringForward);
        _rewards = new(_rewardPrefab, _rewardsRoot, manager);
        _bonusRewardItem.Init(manager);
        // The field is read at the click, so the pack bought is the one that ShowGoods stored
        // last. Without a pack SetupIap hides the button.
        Listen(_buyButton, nameof(_buyButton.Clicked), () => buy(_pack!));
    }

    public void SetEmphasised(bool isEmphasised)
    {
        _emphasis.SetActive(isEmphasised);
        _descriptionLong.SetAlpha(isEmphasised ? 1 : 0.6f);
    }

    /// <param name="termStem">Of its short and its long description.</param>
    public void ShowTexts(string title, string termStem, params string?[] icons)
    {
        _title.SetLocalizedText(title);
        _descriptionShort.Term = $"{termStem}_short_desc";
        _descriptionLong.Term = $"{termStem}_long_desc";
        // With one icon and three images, the second and third image get null; icons beyond the
        // images are ignored.
        for (var i = 0; i < _lineIcons.Length; i++)
            _lineIcons[i].ShowSprite(icons.ElementAtOrDefault(i));
    }

    /// <summary>Lists what the offered line gives over its tier, the latest levels first.</summary>
    public void ShowGoods(BattlepassModel pass, BattlepassLevelRewardLineParameters offer, RewardDescription? bonus)
    {
        // A line without a tier covers level 1 to the highest defined one. A tier from 11 to 20
        // gives 20 - 11 + 1 = 10 levels, listed from 20 down.
        var (first, last) = (offer.Tier?.MinLevel ?? 1, offer.Tier?.MaxLevel ?? pass.Levels.MaxDefinedLevel.Level);
        var rewards = Enumerable.Range(first, last - first + 1).Reverse().Select(pass.Levels.GetLevel)
            .Where(static level => !level.IsHidden)
            .SelectMany(level => level.Lines.GetValueOrDefault(offer.Line.Id)?.Rewards ?? []);
        // Take keeps the groups with the lowest ViewPriority, and Reverse then puts those last.
        // With 30 groups and 24 cells, the six highest values are dropped.
        var groups = rewards.Summed().Where(static group => group.Count > 0).OrderBy(static group => group.Reward.ViewPriority);
        _rewards.Fill(groups.Take(_cellCount).Reverse());

        _pack = offer.Pack;
        _buyButton.SetupIap(_pack, offer.GetBlockedReason(pass));
        // Switched off first, so that a bonus from an earlier call doesn't stay when this offer
        // has none.
        _bonusRewardItem.Disable();
        if (bonus is not null)
            _bonusRewardItem.Setup(bonus, disabled: false);
    }
}
