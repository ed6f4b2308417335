/*
 * Runs the diary window. Show activates it, listens for changes of quests, premium and language,
 * and opens the current page; from then on clicks and changes lead back to ShowPage, which draws
 * the page anew from the diary model and keeps its number in _page. Pages 1 to LastChapterNumber
 * are chapters, and LastChapterNumber + 1 is the last page, which has no chapter and carries the
 * premium offer. Init has to come before Show, as it makes the lists and prepares the reward
 * lines.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Shop;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>
/// The settler diary: its chapters and its last page, the quests of the chosen one, and what that gives on the free and on the paid line.
/// </summary>
public sealed class SettlerDiaryPanel : ControllerBase
{
    /// <summary>While it shows itself for the first time.</summary>
    private const float SecondsPerPage = 0.2f;

    [Authored] private TimerCoroutineController _timer;
    [Authored] private SettlerDiaryChapterItem _chapterPrefab;
    [Authored] private SceneObject _chaptersRoot;
    [Authored] private Text _title;
    [Authored] private Text _description;
    [Authored] private SettlerDiaryQuestItem _questPrefab;
    [Authored] private SceneObject _questsRoot;
    [Authored] private SettlerDiaryRewardLine _freeLine;
    [Authored] private SceneObject _premiumColumn;
    [Authored] private SettlerDiaryRewardLine _premiumLine;
    [Authored] private SceneObject _premiumOffer;
    [Authored] private Image[] _premiumGoods;
    [Authored] private CombinedPriceButton _buyPremiumButton;
    [Authored] private Button _collectButton;

    private SelectableUiList<SettlerDiaryChapterItem, int> _chapters = null!;
    private SelectableUiList<SettlerDiaryQuestItem, Quest> _quests = null!;
    private GameManager _manager = null!;

    /// <summary>A chapter's number; the last page comes after them.</summary>
    private int _page;

    /// <summary>
    /// Read from the manager at each use and not stored, so the panel works on the world that is
    /// running at that moment.
    /// </summary>
    private World World => _manager.RunningWorld;
    private SettlerDiaryModel Diary => World.Player.SettlerDiary;
    private PinnedTaskModel Pinned => World.BattlepassSystem.PinnedTask;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _chapters = new(_chapterPrefab, _chaptersRoot, manager);
        _quests = new(_questPrefab, _questsRoot, manager);
        _freeLine.Init(manager);
        _premiumLine.Init(manager);
        Listen(_chapters, nameof(_chapters.Selected), (int page) => ShowPage(page));
        Listen(_quests, nameof(_quests.Selected), Follow);
        Listen(_collectButton, nameof(Button.Clicked), Collect);
        Listen(_buyPremiumButton, nameof(CombinedPriceButton.Clicked), () => _manager.ShowPack(GetPremiumPack(), "settler_diary", "premium"));
    }

    public void Dispose()
    {
        EndListening();
        _chapters.Dispose();
        _quests.Dispose();
    }

    public void Show()
    {
        Owner.SetActive(true);
        ListenWhileShown(World.QuestSystem, nameof(QuestSystem.OnChange), Refresh);
        ListenWhileShown(Diary, nameof(Diary.OnPremiumUnlocked), Refresh);
        ListenWhileShown(typeof(Translator), nameof(Translator.OnLocalize), Refresh);
        _timer.Setup(Diary.GetRemainingTime(), "ui_diary_open_for");
        // With 10 chapters and 3 collected this is page 4; with all 10 collected it is 11, the
        // last page, and Min keeps it from going further.
        ShowPage(GetCurrentPage());
        // The two never come together: on the opening that leafs through the pages, the last offer
        // has to wait for a later Show.
        if (!Diary.IsRewardsInitialScrollShown)
            Run(LeafThrough());
        else if (Diary.CompletedChapter == Diary.LastChapterNumber && !Diary.IsPremiumUnlocked && !Diary.IsLastBuyPremiumShown)
            OfferPremiumLastTime();
    }

    public void Hide() => Owner.SetActive(false);

    /// <summary>The first whose reward is still to come.</summary>
    private int GetCurrentPage() => Math.Min(Diary.CollectedChapter, Diary.LastChapterNumber) + 1;

    private void Refresh() => ShowPage(_page);

    /// <summary>Whoever opens the diary for the first time sees what its chapters will give, the last one first.</summary>
    private IEnumerator LeafThrough()
    {
        // Set before the first wait, so that leafing which is broken off does not begin again at
        // the next Show.
        Diary.SetIsRewardsInitialScrollShown();
        var current = GetCurrentPage();
        // With 10 chapters and page 1 current it shows 10 down to 2, nine pages in about 1.8
        // seconds, and then page 1.
        for (var page = Diary.LastChapterNumber; page > current; page--)
        {
            ShowPage(page);
            // If _page has changed after the wait, another page was chosen meanwhile, and the
            // routine ends without taking the player away from it. A Refresh keeps _page and so
            // does not stop it.
            yield return Wait.RealSeconds(SecondsPerPage);
            if (_page != page)
                yield break;
        }

        ShowPage(current);
        // Pages count from 1 and the list from 0.
        _chapters[current - 1].Select();
    }

    private void OfferPremiumLastTime()
    {
        // Noted before the pack is shown, so the offer is not made again at a later Show.
        Diary.SetIsLastBuyPremiumShown();
        _manager.ShowPack(GetPremiumPack(), "settler_diary", "last_page");
    }

    private void ShowPage(int page)
    {
        _page = page;
        // Null on the last page, which is how the rest of the method tells it from a chapter.
        var chapter = Diary.Chapters.FirstOrDefault(one => one.Number == page);
        _chapters.Fill(Enumerable.Range(1, Diary.LastChapterNumber + 1), (item, number) => item.Setup(
            number, Diary.Chapters.FirstOrDefault(one => one.Number == number)?.Header ?? "ui_diary_last_page", GetStatus(number),
            HasReward(number, isPremium: false) || HasReward(number, isPremium: true), number == page));
        _title.Term = chapter?.Header ?? "ui_diary_last_page";
        _description.Term = chapter?.Description ?? "ui_diary_last_page_text";
        // GetQuest may give null for a quest that has not begun. The pattern tests for that first,
        // or a missing quest would equal an empty pin and be marked as pinned.
        _quests.Fill(chapter?.QuestIds ?? [], (item, id) => item.Setup(
            World.References.QuestDescriptions[id], chapter!.GetQuestIcon(id), World.QuestSystem.GetQuest(id),
            World.QuestSystem.GetQuest(id) is { } quest && quest == Pinned.Quest));

        _freeLine.Show(Diary.GetRewardInfos(page, isPremium: false), isLocked: false, Diary.IsCollected(page, isPremium: false));
        _premiumLine.Show(Diary.GetRewardInfos(page, isPremium: true), !Diary.IsPremiumUnlocked, Diary.IsCollected(page, isPremium: true));
        // It is a diary first: what is for sale, and how long it stays open, stand on the last page only.
        var isLast = chapter is null;
        _timer.Owner.SetActive(isLast);
        _premiumColumn.SetActive(isLast || Diary.IsPremiumUnlocked);
        _premiumOffer.SetActive(isLast && !Diary.IsPremiumUnlocked);
        // Looking up the pack can create it in the shop, so this runs only where the offer is
        // seen.
        if (isLast && !Diary.IsPremiumUnlocked)
            ShowPremiumOffer();
        // It collects from all pages, so on one that is locked it would promise what stands there.
        _collectButton.Owner.SetActive(
            (isLast || GetStatus(page) != SettlerDiaryChapterStatus.Locked) && Diary.HasRewardsToCollect(checkInventorySpace: false));
        // Visibility ignores room and blocking respects it: with rewards waiting but no space, the
        // button stays in sight and gives the reason.
        _collectButton.SetBlocked(Diary.HasRewardsToCollect(checkInventorySpace: true) ? null : "ui_notify_inventory_is_full".ToLocalized());
    }

    private void ShowPremiumOffer()
    {
        _buyPremiumButton.SetupIap(GetPremiumPack());
        var goods = Diary.Description.BuyPremiumDialogStackRewards.SelectMany(reward => QuestRewardsHelper.GetInfos(World, reward))
            .Select(static info => info.SpriteId).Distinct().ToList();
        // Counts the images, not the goods: with 4 images and 2 sprites the last two receive null,
        // and goods beyond the images are left out.
        for (var i = 0; i < _premiumGoods.Length; i++)
            _premiumGoods[i].ShowSprite(goods.ElementAtOrDefault(i));
    }

    /// <summary>
    /// The model knows only chapters, so the status of the last page is put together from the final
    /// reward and the last completed chapter.
    /// </summary>
    private SettlerDiaryChapterStatus GetStatus(int page) => page <= Diary.LastChapterNumber
        ? Diary.GetChapterStatus(page)
        : Diary.FinalRewardCollected ? SettlerDiaryChapterStatus.Collected
        : Diary.CompletedChapter == Diary.LastChapterNumber ? SettlerDiaryChapterStatus.Completed
        : SettlerDiaryChapterStatus.Locked;

    /// <summary>
    /// The last page is bound to the last chapter: with 10 chapters, page 11 needs 10 completed.
    /// The premium line counts only once it is unlocked.
    /// </summary>
    private bool HasReward(int page, bool isPremium) =>
        (Diary.IsPremiumUnlocked || !isPremium) && Math.Min(page, Diary.LastChapterNumber) <= Diary.CompletedChapter && !Diary.IsCollected(page, isPremium);

    /// <summary>
    /// Can change the shop: a pack that is not there yet is created and added. Null when that fails
    /// too.
    /// </summary>
    private ShopV2PackModel? GetPremiumPack()
    {
        var (shop, packId) = (World.Player.ShopV2Model, Diary.Description.BuyPremiumPackId);
        return shop.GetActualPackOrNull(packId) ?? shop.TryCreateAndAddNewPack(packId);
    }

    private void Follow(Quest quest)
    {
        // A quest without an open step leaves the pin as it was.
        if (quest.GetOpenSubject() is not { } step)
            return;

        Pinned.SetPinAllowed(true);
        // A tutorial that can start takes the place of the pin.
        if (Diary.TutorialModel.CanStartTutorial(quest.Id))
            Diary.TutorialModel.TryStartTutorial(quest.Id);
        else
            Pinned.Pin(quest, step);
        Refresh();
    }

    private void Collect()
    {
        List<SingleRewardInfo> rewards = [], last = [];
        Diary.CollectRewards(rewards, last);
        _manager.SoundManager.PlaySound(UiSounds.Ding);
        // The current page is worked out after collecting, so the panel moves on to the next
        // reward still to come.
        ShowPage(GetCurrentPage());
        if (rewards.Count + last.Count > 0)
            _manager.DialogsManager.Get<CompleteDialog>()?.Show([.. rewards, .. last]);
    }
}
