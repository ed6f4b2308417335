/*
 * Turns several kinds of payout into one window of reward cells. Each public Show overload, like
 * ShowLevelUpWithTechnologies, queues cell setups in three lists and then calls Open, which sets
 * the title and destination and brings the window up. OnShow hands the lists to the three
 * sections, picks texts and buttons, and fits the height. OnHide empties the lists, so a payout
 * must be queued before Open and lasts until the window is hidden.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Lists what the player has just received, and says where the items went.</summary>
[TypeKey<DialogController>(CompleteDialog.Id)]
public sealed class CompleteDialog : ModalDialogController
{
    public const string Id = "complete";

    private const string UsualTitle = "ui_rewarding_head";
    private const string PageTitle = "mur_battlepass_mainpass_reward_header";

    /// <summary>
    /// The three lists hold setups that RewardSection runs on its cells later, when OnShow fills
    /// the grids. They keep their entries while the window is up, which lets a later delivery be
    /// drawn together with the earlier one.
    /// </summary>
    private readonly List<Action<RewardItemController>> _stacksToShow = [];
    private readonly List<Action<RewardItemController>> _technologiesToShow = [];
    private readonly List<Action<RewardItemController>> _abstractItemsToShow = [];

    [Authored] private Text _title;
    [Authored] private LayoutElement _sections;
    [Authored] private RewardSection _technologies;
    [Authored] private RewardSection _obtained;
    [Authored] private RewardSection _stacks;
    [Authored] private Text _stacksDestinationPlaceText;
    [Authored] private Text _stacksDestinationPuckUpText;
    [Authored] private Button _toOrdersButton;
    [Authored] private Button _continueButton;

    /// <summary>On the cross, while no button below leads on in the same window.</summary>
    [Authored] private SceneObject _closeKey;

    /// <summary>The most that the sections take of the screen; more than that scrolls.</summary>
    [Authored] private float _maxHeight = 640;

    /// <summary>
    /// True when stacks went to the player's inventory, false when they wait in the inbox. Open
    /// sets it before OnShow reads it.
    /// </summary>
    private bool _fromLootboxContext;

    public void Show(IReadOnlyList<BattlepassReward> rewards)
    {
        // With ignoreTechs true, technologies among the rewards aren't listed, because Summed
        // drops them and nothing adds them back.
        ProcessBattlepassRewards(rewards, ignoreTechs: true);
        Open(UsualTitle, toInventory: false);
    }

    public void ShowLevelUpWithTechnologies(IReadOnlyList<BattlepassReward> rewards)
    {
        ProcessBattlepassRewards(rewards, ignoreTechs: false);
        Open(PageTitle, toInventory: false);
    }

    public void Show(IEnumerable<RewardDescription> rewards, bool rewardToPlayerInventory)
    {
        ProcessRewards(rewards.Summed());
        Open(UsualTitle, rewardToPlayerInventory);
    }

    public void Show(IEnumerable<LootboxItemDescription> rewards)
    {
        // A stack can be named directly or through its preset; either one sends the reward to the
        // stacks section.
        foreach (var (reward, count) in rewards.Summed())
            SectionOf(reward.Stack ?? reward.StackPreset?.Stack).Add(cell => cell.ShowWithCustomCount(reward, count));
        Open(UsualTitle, toInventory: true);
    }

    public void Show(IReadOnlyList<SingleRewardInfo> rewards)
    {
        // Only the id tells what a line is. One that is missing from InventoryStacks gives null
        // and so lands among the abstract items.
        foreach (var reward in rewards)
            SectionOf(_manager.RunningWorld.References.InventoryStacks.GetValueOrDefault(reward.Id)).Add(cell => cell.Show(reward));
        Open(UsualTitle, toInventory: true);
    }

    public void Show(IncubatorRewardContext incubatorReward)
    {
        _abstractItemsToShow.Add(cell => cell.SetupFromPet(incubatorReward.Pet));
        // The pet gets a cell in any case, but its DNA gets one only for a positive amount, so a
        // zero never shows as an empty cell.
        if (incubatorReward.DnaAmount > 0)
            _abstractItemsToShow.Add(cell => cell.SetupFromDna(incubatorReward.CodexPet, incubatorReward.DnaAmount));
        Open(UsualTitle, toInventory: false);
    }

    protected override void OnInit()
    {
        _technologies.Init(_manager);
        _obtained.Init(_manager);
        _stacks.Init(_manager);
        Listen(_continueButton, nameof(Button.Clicked), Hide);
        Listen(_toOrdersButton, nameof(Button.Clicked), GoToInbox);
    }

    protected override void OnShow()
    {
        _technologies.Show(_technologiesToShow);
        _obtained.Show(_abstractItemsToShow);
        _stacks.Show(_stacksToShow);
        _stacksDestinationPlaceText.Term = _fromLootboxContext ? "ui_loot_box_rewards_in_inventory" : "ui_daily_rewards_delivered_inbox";
        _stacksDestinationPuckUpText.Term = _fromLootboxContext ? "ui_loot_box_rewards_pick_in_inventory" : "ui_bp_rewards_pick_in_orders";

        // Only stacks can wait in the inbox. Two stacks with toInventory false show the orders
        // button and the cross and hide the continue button; with no stacks, or with toInventory
        // true, it is the other way round.
        var isInInbox = !_fromLootboxContext && _stacksToShow.Count > 0;
        _stacksDestinationPuckUpText.Owner.SetActive(_stacksToShow.Count > 0);
        _toOrdersButton.Owner.SetActive(isInInbox);
        _continueButton.Owner.SetActive(!isInInbox);
        _closeKey.SetActive(isInInbox);
        // Comes last, since the height depends on which sections are active and how many cells
        // they hold.
        FitSections();
    }

    protected override void OnHide()
    {
        _stacksToShow.Clear();
        _technologiesToShow.Clear();
        _abstractItemsToShow.Clear();
        _fromLootboxContext = false;
    }

    private List<Action<RewardItemController>> SectionOf(InventoryStackDescription? item) =>
        item is null ? _abstractItemsToShow : _stacksToShow;

    private void ProcessBattlepassRewards(IReadOnlyList<BattlepassReward> rewards, bool ignoreTechs)
    {
        ProcessRewards(rewards.Summed());
        if (ignoreTechs)
            return;

        // Technologies are taken from the ungrouped rewards, so two rewards with the same
        // technology give two cells.
        foreach (var technology in rewards.Select(static reward => reward.GetTechnologyOrNull()).OfType<TechnologyDescription>())
            _technologiesToShow.Add(cell => cell.SetupTechnology(technology));
    }

    private void ProcessRewards(List<(RewardDescription Reward, int Count)> groups)
    {
        foreach (var (reward, count) in groups)
            SectionOf(reward.Item).Add(cell => cell.ShowWithCustomCount(reward, count));
    }

    /// <summary>
    /// While the window is up, OnShow runs directly and redraws old and new entries together. The
    /// latest title and destination then apply to all of them.
    /// </summary>
    private void Open(string title, bool toInventory)
    {
        _title.Term = title;
        _fromLootboxContext = toInventory;

        // A second delivery joins the one that is on the screen.
        if (IsShow)
            OnShow();
        else
            Show();
    }

    private void FitSections()
    {
        // The new cells have no final size until the layout is rebuilt, so this must precede
        // reading Content.Size.
        Stage.Ui.RebuildAll();
        // With a limit of 640, content of 300 gives a height of 300 and content of 900 gives 640,
        // with the rest reached by scrolling.
        var height = Math.Min(_maxHeight, _sections.Get<ScrollView>()!.Content!.Size.Y);
        _sections.Height = new LayoutSize(height, height, 0);
    }

    private void GoToInbox()
    {
        Hide();
        _manager.DialogsManager.RedirectToShop("redirect_by_shop_result", "inbox_category", "inbox_category");
    }
}
