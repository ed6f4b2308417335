/*
 * Shows the codex two pages at a time, with tabs that jump to the first species of an element.
 * Tabs, callers and OnShow go through OpenPage, which stops any page turn and shows the new spread
 * at once. The previous and next buttons run TurnPage instead, which changes the spread halfway
 * through its animation. Both ways end in ShowSpread, which sets CurrentPageIndex and redraws
 * pages, buttons, counters and tabs from it.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Client.Story;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Pets;

/// <summary>All species, as a book of two facing pages with a tab for each element.</summary>
[TypeKey<DialogController>("codex_book")]
public sealed class CodexBookDialog : ModalDialogController
{
    private const int PagesOnScreen = 2;

    /// <summary>Seconds in which a page rises, and again in which the next one settles.</summary>
    private const float HalfSwipeTime = 0.1f;

    [Authored] private Button _closeButton;
    [Authored] private Button _backButton;
    [Authored] private Button _prevButton;
    [Authored] private Button _nextButton;
    [Authored] private CodexBookPageController _leftPage;
    [Authored] private CodexBookPageController _rightPage;
    [Authored] private Text _currentPage;
    [Authored] private Text _unlockedMurvels;
    [Authored] private SceneObject _tabsRoot;
    [Authored] private CodexBookTabItem _tabPrefab;

    private SelectableUiList<CodexBookTabItem, int> _tabs = null!;
    private Routine? _swipeRoutine;
    /// <summary>
    /// Counts for one opening only: OnShow reads it and OnHide clears it. It must therefore be set
    /// after the book was hidden and before it is shown again.
    /// </summary>
    private bool _preservePagePosition;
    private bool _useBackButton;

    /// <summary>Of the left page.</summary>
    [NotAuthored]
    public int CurrentPageIndex { get; private set; }

    private CodexBookModel Model => _manager.RunningPlayer.Codex;

    /// <summary>Otherwise the book opens at a species that can rank up.</summary>
    public void PreserveCurrentPageForNextOpen() => _preservePagePosition = true;

    /// <summary>Puts the back button in the place of the close button, or the reverse, from the next page on.</summary>
    public void UseBackButton(bool value) => _useBackButton = value;

    public void OpenPage(CodexRecordDescription record) => OpenPage(Model.GetPageIndex(record));

    public TutorialUiHighlight? GetTutorialHighlight(CodexRecordDescription record) =>
        _leftPage.GetTutorialHighlight(record) ?? _rightPage.GetTutorialHighlight(record);

    /// <summary>Keys begin at a species that can rank up, or else at the first that has a page.</summary>
    public override void SelectDefaultControl()
    {
        // Cards that are inactive or have no page are left out, as they have nothing to open.
        var cards = Owner.Down<CodexBookItemController>().FindAll(static card => card is { Owner.ActiveInTree: true, HasPage: true });
        if ((cards.Find(card => Model.Pets.CanRankUp(card.CodexRecord)) ?? cards.FirstOrDefault()) is { } first)
            first.Select();
        else
            base.SelectDefaultControl();
    }

    protected override void OnInit()
    {
        _leftPage.Init(_manager);
        _rightPage.Init(_manager);
        _tabs = new(_tabPrefab, _tabsRoot, _manager);
        // The first record of each element in the sorted order decides the page of its tab.
        // Records whose element is null get no tab.
        var firstOfElements = Model.Description.SortedRecords.OfType<PetCodexRecordDescription>()
            .Where(static record => record.PetSkin.AvatarDescription.Element is not null)
            .DistinctBy(static record => record.PetSkin.AvatarDescription.Element);
        _tabs.Fill(firstOfElements, (tab, first) => tab.Setup(first.PetSkin.AvatarDescription.Element!, Model.GetPageIndex(first)));
        Listen(_tabs, nameof(_tabs.Selected), (int page) => OpenPage(page));
        Listen(_prevButton, nameof(Button.Clicked), () => Swipe(-1));
        Listen(_nextButton, nameof(Button.Clicked), () => Swipe(1));
    }

    protected override void OnDispose()
    {
        _tabs.Dispose();
        _leftPage.Dispose();
        _rightPage.Dispose();
    }

    protected override void OnShow()
    {
        Model.Pets.EnsurePetsDiscovered();
        // A preserved page comes first, then the page of the priority pet, and page 0 if there is
        // none.
        OpenPage(_preservePagePosition ? CurrentPageIndex : Model.Pets.FindPriorityPet() is { } ready ? Model.GetPageIndex(ready) : 0);
    }

    protected override void OnHide()
    {
        _preservePagePosition = false;
        StopSwipe();
    }

    protected override void OnNativeReturn() => OnConfirmButtonClick();

    private void OpenPage(int pageIndex)
    {
        // A turn still running would change the spread again after this one, so it is stopped
        // first.
        StopSwipe();
        ShowSpread(pageIndex);
    }

    /// <summary>It shows with the next refresh. There is nothing beyond the covers.</summary>
    private void SetPage(int pageIndex)
    {
        // Rounds down to an even index, so that the left page holds it: page 5 opens the spread of
        // 4 and 5. An index out of range leaves the current spread as it is.
        if (pageIndex >= 0 && pageIndex < Model.PagesCount)
            CurrentPageIndex = pageIndex - pageIndex % PagesOnScreen;
    }

    private void ShowSpread(int pageIndex)
    {
        SetPage(pageIndex);
        _leftPage.SetRecords(Model.GetPage(CurrentPageIndex));
        // May lie beyond the last page when their number is odd; the page controller accepts null
        // records and stays empty.
        _rightPage.SetRecords(Model.GetPage(CurrentPageIndex + 1));
        _prevButton.Owner.SetActive(CurrentPageIndex > 0);
        // With 7 pages, the spread at 4 still has a next one (6 < 7), but the spread at 6 hasn't
        // (8 < 7 is false).
        _nextButton.Owner.SetActive(CurrentPageIndex + PagesOnScreen < Model.PagesCount);
        _backButton.Owner.SetActive(_useBackButton);
        _closeButton.Owner.SetActive(!_useBackButton);
        // Counts spreads, not pages. With 7 pages, index 4 shows as 3 (4 / 2 + 1) of 4 (8 / 2);
        // the added 1 makes a last single page count as a spread.
        _currentPage.ShowFraction(CurrentPageIndex / PagesOnScreen + 1, (Model.PagesCount + 1) / PagesOnScreen);
        _unlockedMurvels.ShowFraction(Model.CalculateUnlockedRecordsAmount(), Model.Description.SortedRecords.Count);
        // Halving both indexes compares spreads, so a tab for page 5 is marked at index 4. If
        // several elements begin on one spread, only the first tab is marked; if none does, all
        // are unmarked.
        var marked = _tabs.FirstOrDefault(tab => tab.PageIndex / PagesOnScreen == CurrentPageIndex / PagesOnScreen);
        foreach (var tab in _tabs)
            tab.Select(tab == marked);
    }

    private void Swipe(int direction)
    {
        _manager.SoundManager.PlayClickSound();
        // A click during a turn makes its sound but starts no second turn, as two of them would
        // lift the same pages.
        if (_swipeRoutine is not { IsDone: false })
            _swipeRoutine = Run(TurnPage(direction));
    }

    private void StopSwipe()
    {
        _swipeRoutine?.Stop();
        // A turn stopped midway leaves a page partly lifted, so both are laid flat.
        _leftPage.Lift(0);
        _rightPage.Lift(0);
    }

    private IEnumerator TurnPage(int direction)
    {
        // Forward, the right page rises and the left one settles; backward it is the reverse.
        var (rising, settling) = direction > 0 ? (_rightPage, _leftPage) : (_leftPage, _rightPage);
        // Runs on real time. At 0.05 of the 0.1 seconds the page is lifted by half.
        for (var time = 0f; time < HalfSwipeTime; time += Stage.Time.RealDelta)
        {
            rising.Lift(time / HalfSwipeTime);
            yield return null;
        }

        // Laid flat before the new records show, because this page stays still for the second
        // half.
        rising.Lift(0);
        // Calls ShowSpread and not OpenPage, which would stop this very routine.
        ShowSpread(CurrentPageIndex + PagesOnScreen * direction);
        for (var time = HalfSwipeTime; time > 0; time -= Stage.Time.RealDelta)
        {
            settling.Lift(time / HalfSwipeTime);
            yield return null;
        }
        // The loop ends without a step at exactly 0, so the page is laid flat here.
        settling.Lift(0);
    }
}
