/*
 * Runs the quest book: chapters in a list, led by a notice board if it has offers, and the details
 * and buttons of whatever is selected. The selection is held in _selectedChapter, SelectedQuest
 * and _selectedQuestSubject; handlers change it, and often the pinned task too, then call
 * UpdatePanelView to redraw from that state. With neither quest nor chapter selected, a pool with
 * offers means that the board is selected. Init comes before Show, which sets the pool, and while
 * the panel is shown changes in the quest system arrive through HandleQuestChanged.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>The quests by chapter: the player reads them, chooses the one that the HUD follows, and takes their rewards.</summary>
public sealed class QuestBookDialogPanel : ControllerBase
{
    /// <summary>
    /// VisibleChapters clears, refills and returns this same list, so its result holds only until
    /// the next call.
    /// </summary>
    private readonly List<QuestChapter> _chaptersCache = [];

    [Authored] private QuestBookChapterPanel _chapterPrefab;
    [Authored] private SceneObject _chaptersRoot;
    [Authored] private Text _descriptionTitle;
    [Authored] private Text _chapterDescriptionLabel;
    [Authored] private QuestBookQuestInfoPanel _questInfoPanel;
    [Authored] private SceneObject _empty;
    [Authored] private Button _trackButton;
    [Authored] private Text _trackLabel;
    [Authored] private SceneObject _takePriceRoot;
    [Authored] private Text _takePrice;
    [Authored] private Button _stopTrackButton;
    [Authored] private Button _claimButton;
    [Authored] private SceneObject _claimWarningPanel;

    private GameManager _manager = null!;
    private SelectableUiList<QuestBookChapterPanel, QuestBookChoice> _chapters = null!;
    private QuestPoolModel? _pool;
    private QuestChapter? _selectedChapter;
    private QuestSubjectModel? _selectedQuestSubject;

    [NotAuthored] public Quest? SelectedQuest { get; private set; }

    /// <summary>
    /// Null if the selected quest has no row. Rows without a quest are passed over, so that they
    /// don't match when nothing is selected.
    /// </summary>
    public QuestItem? SelectedRow => _chaptersRoot.Down<QuestItem>().Find(row => row.Quest is not null && row.Quest == SelectedQuest);

    private QuestSystem Quests => _manager.RunningWorld.QuestSystem;
    private bool HasOffers => _pool?.QuestBoard.Any() == true;
    private PinnedTaskModel Pinned => _manager.RunningWorld.BattlepassSystem.PinnedTask;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _chapters = new(_chapterPrefab, _chaptersRoot, manager);
        _questInfoPanel.Init(manager);
        Listen(_chapters, nameof(_chapters.Selected), HandleChoice);
        Listen(_questInfoPanel, nameof(_questInfoPanel.OnSubjectSelected), HandleQuestSubjectSelected);
        Listen(_claimButton, nameof(Button.Clicked), HandleClaimButtonClicked);
        Listen(_trackButton, nameof(Button.Clicked), HandleTrackButtonClicked);
        // This button is visible only while the selected quest is pinned, so HandleChoice takes
        // its unpinning branch and keeps the quest selected.
        Listen(_stopTrackButton, nameof(Button.Clicked), () => HandleChoice(new(null, SelectedQuest, IsPinned: true)));
    }

    public void Dispose()
    {
        EndListening();
        _chapters.Dispose();
    }

    /// <param name="quest">None for the one that the player is at.</param>
    /// <param name="pool">A notice board, or somebody with quests, before which the player stands.</param>
    public void Show(Quest? quest, QuestPoolModel? pool = null)
    {
        _pool = pool;
        Owner.SetActive(true);
        ListenWhileShown(Quests, nameof(Quests.OnChange), HandleQuestChanged);
        // A given quest is selected as it is. Without one, a board with a single notice selects
        // that notice, while a board with two or more selects nothing and so shows itself. With
        // neither quest nor offers, the panel looks for the quest the player is at.
        if (quest is null && !HasOffers)
            FallbackToActiveQuest();
        else
            Select(quest ?? (_pool?.QuestBoard.ToList() is [var onlyOffer] ? onlyOffer : null));
        UpdatePanelView();
    }

    public void Hide() => Owner.SetActive(false);

    private void Select(Quest? quest)
    {
        // The pinned step is kept as long as it is active, so the player's choice of step survives
        // a new selection of its quest. Otherwise the open step is taken, and failing that the
        // current one.
        var kept = quest is not null && quest == Pinned.Quest ? Pinned.QuestSubject : null;
        (_selectedChapter, SelectedQuest) = (null, quest);
        _selectedQuestSubject = kept is { IsActive: true } ? kept : quest?.GetOpenSubject() ?? quest?.GetCurrentSubject();
    }

    private void FallbackToActiveQuest()
    {
        var chapter = Quests.Chapters.GetActiveChapter();
        // An active pinned quest comes first, then the first active one in the order of the
        // chapter's quest ids. If there is none, the chapter itself is selected below, or the
        // first visible one.
        Select(Pinned.Quest is { IsActive: true } pinned
            ? pinned
            : chapter?.Description.QuestIds.Select(Quests.GetActiveQuest).FirstOrDefault(static quest => quest is not null));
        if (SelectedQuest is null)
            _selectedChapter = chapter ?? VisibleChapters().FirstOrDefault();
    }

    private List<QuestChapter> VisibleChapters()
    {
        _chaptersCache.Clear();
        Quests.Chapters.PopulateVisibleChapters(_chaptersCache);
        return _chaptersCache;
    }

    private void UpdatePanelView()
    {
        var (quest, chapter) = (SelectedQuest, _selectedChapter);
        var isBoard = quest is null && chapter is null && HasOffers;
        // The null put in front stands for the board. It is there only if HasOffers, which is why
        // _pool can be relied on in that branch.
        _chapters.Fill(HasOffers ? VisibleChapters().Prepend<QuestChapter?>(null) : VisibleChapters(), (panel, one) =>
        {
            if (one is null)
                panel.SetupOffers(_pool!, isBoard, quest);
            else
                panel.Setup(one, one.Description == chapter?.Description, quest);
        });
        _descriptionTitle.Owner.SetActive(quest is not null || isBoard);
        _descriptionTitle.SetTerm(isBoard ? Quests.Description.QuestBoardHeader : quest?.Description.Header);
        _chapterDescriptionLabel.Owner.SetActive(chapter is not null || isBoard);
        _chapterDescriptionLabel.SetTerm(isBoard ? DescribeBoard() : chapter is { IsComplete: true }
            ? chapter.Description.CompleteDescription
            : chapter?.Description.InitialDescription);
        _empty.SetActive(quest is null && chapter is null && !isBoard);
        _questInfoPanel.Setup(quest);
        ShowButtons();
    }

    private bool IsOffered(Quest? quest) => quest is not null && _pool?.QuestBoard.Contains(quest) == true;

    /// <summary>
    /// Called only when the board is selected, so the pool is set and has at least one quest; on an
    /// empty board All would be true and give the VIP text.
    /// </summary>
    private string DescribeBoard() => _pool!.QuestBoard.All(static quest => quest.IsVipLocked)
        ? Quests.Description.QuestBoardDescriptionOnlyVip
        : Quests.Description.QuestBoardDescription;

    /// <summary>
    /// Null means that the quest can be taken. For reasons not named here the quest's own message
    /// is used if it has any text, and a general one if it is null or empty.
    /// </summary>
    private static string? GetTakeRefusal(Quest quest) => quest.GetStartInactivityReason() switch
    {
        QuestRequirementResult.Ok => null,
        QuestRequirementResult.VipLock => "ui_quest_book_vip_only",
        QuestRequirementResult.FullInventory => "ui_notify_inventory_is_full",
        _ => quest.Description.TakeRequirementFailMessage is [_, ..] own ? own : "ui_use_blocked_not_now",
    };

    private bool CheckClaim() => SelectedQuest is { IsComplete: true, IsRewardCollected: false };

    /// <summary>
    /// Room is checked only for rewards that go into the player's inventory; others count as
    /// fitting.
    /// </summary>
    private bool CheckReceiveReward() =>
        SelectedQuest is { } quest && (!quest.Description.RewardToPlayerInventory || Quests.CheckPutRewardIntoInventory(quest));

    private void ShowButtons()
    {
        var (quest, isClaimable, fits) = (SelectedQuest, CheckClaim(), CheckReceiveReward());
        var isOffered = IsOffered(quest);
        var isTrackable = quest is { Description.TrackingEnabled: true, IsComplete: false };
        _trackButton.Owner.SetActive(isOffered || isTrackable);
        _trackButton.SetBlocked(isOffered ? GetTakeRefusal(quest!)?.ToLocalized() : null);
        // The cases follow the order of HandleTrackButtonClicked, so that the label names what a
        // click will do: take the notice, close the dialog for a pinned quest, or pin it.
        _trackLabel.Term = isOffered ? "ui_quest_book_take" : quest == Pinned.Quest ? "ui_quest_book_go" : "ui_quest_book_track";
        var price = isOffered ? _pool!.GetTakeQuestPrice(quest!.Id) : null;
        _takePriceRoot.SetActive(price is not null);
        _takePrice.SetNumber(price?.Price ?? 0);
        _stopTrackButton.Owner.SetActive(isTrackable && quest == Pinned.Quest);
        // A claimable quest shows either the button or the warning, depending on whether its
        // reward fits.
        _claimButton.Owner.SetActive(isClaimable && fits);
        _claimWarningPanel.SetActive(isClaimable && !fits);
    }

    private void Pin(Quest? quest)
    {
        // The chosen step counts only if it belongs to this quest. If a step of quest A is chosen
        // and the pin of quest B is clicked, B's open or current step is pinned instead.
        var step = _selectedQuestSubject is { IsActive: true } chosen && chosen.Quest == quest ? chosen : quest?.GetOpenSubject() ?? quest?.GetCurrentSubject();
        if (step is null)
            return;

        // Unpinning in HandleChoice withdraws this permission, so it is given back before the new
        // pin is set.
        Pinned.SetPinAllowed(true);
        Pinned.Pin(step.Quest, step);
    }

    private void HandleChoice(QuestBookChoice choice)
    {
        // A pin works as a switch: on the pinned quest it unpins, on another it moves the pin
        // there. This comes before Select, which reads the pinned step to decide which one to
        // keep.
        if (choice.IsPinned && choice.Quest == Pinned.Quest)
        {
            Pinned.Unpin();
            Pinned.SetPinAllowed(false);
        }
        else if (choice.IsPinned)
        {
            Pin(choice.Quest);
        }

        Select(choice.Quest);
        // Has to follow Select, which clears the chapter.
        _selectedChapter = choice.Chapter;
        UpdatePanelView();
    }

    private void HandleQuestSubjectSelected(QuestSubjectModel subject)
    {
        // Pin reads this field, so it is set first; choosing a step therefore also pins it.
        _selectedQuestSubject = subject;
        Pin(SelectedQuest);
        UpdatePanelView();
    }

    private void HandleTrackButtonClicked()
    {
        if (IsOffered(SelectedQuest))
        {
            Take(SelectedQuest!);
            return;
        }

        if (SelectedQuest == Pinned.Quest)
        {
            _manager.DialogsManager.Get<BattlepassDialog>()?.Hide();
            return;
        }

        Pin(SelectedQuest);
        UpdatePanelView();
    }

    private void Take(Quest quest)
    {
        if (GetTakeRefusal(quest) is not null)
            return;

        _manager.SoundManager.PlayClickSound();
        // A price leaves TakeOffered to the dealer as a callback, with IsStillWanted telling
        // whether the notice is still on the board. Without a price the quest is taken at once.
        if (_pool!.GetTakeQuestPrice(quest.Id) is { } price)
            _manager.DialogsManager.DonutDealer.Handle("take_quest", price, TakeOffered, new() { IsStillWanted = () => IsOffered(quest) });
        else
            TakeOffered();

        void TakeOffered()
        {
            _pool!.TakeQuest(quest.Id);
            Select(Quests.GetActiveQuest(quest.Id));
            UpdatePanelView();
            // It has moved to the errands, and the marker would stay on whatever notice is in its place now.
            SelectedRow?.Select();
        }
    }

    private void HandleClaimButtonClicked()
    {
        if (!CheckClaim())
            return;

        // Held in a local because HandleQuestChanged selects anew, while the reward dialog below
        // still needs the quest that was claimed.
        var quest = SelectedQuest!;
        quest.AwardOnFinish();
        HandleQuestChanged();
        // The row that had the marker may hold another quest now, which isn't the one shown.
        SelectedRow?.Select();
        if (quest.Description is { IgnoreRewardDialog: false, Rewards: { } rewards })
            _manager.DialogsManager.Get<CompleteDialog>()?.Show(rewards.Rewards, quest.Description.RewardToPlayerInventory);
    }

    private void HandleQuestChanged()
    {
        // The current selection isn't kept: a change in the quest system leads back to the pinned
        // quest or the active chapter.
        FallbackToActiveQuest();
        UpdatePanelView();
    }
}
