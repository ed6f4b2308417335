/*
 * Runs the menu of builder mode. OnInit makes a tab and a panel for each tab description that
 * suits the location; Show and Hide open and close the whole. The state is the list of tabs and
 * the current one, which changes only in the private SelectTab, so that the old tab is switched
 * off and the builder hears of the new category. Calls that name a tab look it up by its id and
 * pass over an unknown one. Drafts, moves and selections belong to the BuilderController, whose
 * state OnUpdate reads to decide which hints are seen.
 */
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>The menu of builder mode: a tab with a panel of cards for each group of buildings that the location offers.</summary>
public sealed class BuilderUiController : BattleHudPart
{
    /// <summary>
    /// In the order in which OnInit made them; StepTab and FocusItem count by it.
    /// </summary>
    private readonly List<BuilderUiTabController> _tabs = [];

    [Authored] private SceneObject _rootGo;
    [Authored] private Button _closeButton;
    [Authored] private Button _cancelEditButton;
    [Authored] private Button _leftTabButton;
    [Authored] private Button _rightTabButton;

    [Authored] private Button _leftItemButton;
    [Authored] private Button _rightItemButton;

    [Authored] private Button _chooseButton;

    /// <summary>What the keys do to the cards; there while nothing is in hand.</summary>
    [Authored] private SceneObject _keysRoot;

    /// <summary>Shows what the stick and the keys point at.</summary>
    [Authored] private FollowPoint _pointer;
    [Authored] private UiAnimator _notifyAnimation;
    [Authored] private Text _notifyText;
    [Authored] private BuilderUiTabController _tabPrefab;
    [Authored] private SceneObject _tabsRoot;
    [Authored] private BuildPanelController _panelPrefab;
    [Authored] private SceneObject _panelsRoot;
    [Authored] private CurrencyController _currencyController;
    [Authored] private SceneObject _emptyWarningGo;

    /// <summary>It is kept while the menu is closed.</summary>
    private BuilderUiTabController? _currentTab;

    public bool IsShown => _rootGo.ActiveSelf;

    private BuilderController Builder => Battle.BuilderController;

    public void Show()
    {
        // Comes first because IsShown reads this object, and the OnUpdate call below does nothing
        // while it is inactive.
        _rootGo.SetActive(true);
        _tabs.ForEach(static tab => tab.Show());
        // At the first opening no tab is current, so the first is taken. Without any tabs this
        // passes null, and the warning about an empty menu shows.
        SelectTab(_currentTab ?? _tabs.FirstOrDefault());
        Reset();
        _currencyController.Show();
        Builder.UpdateFoundationGridVisual();
        // Called directly, so that hints and warning are right at once and not only after the next
        // update.
        OnUpdate();
    }

    public void Hide()
    {
        _currentTab?.SetActive(false);
        _currencyController.Hide();
        _rootGo.SetActive(false);
    }

    public bool IsTabActive(string builderTabId) => IsShown && _currentTab?.BuilderTabId == builderTabId;

    public BuildPanelItemController? GetItem(string builderTabId, string itemId) => FindTab(builderTabId)?.Panel.GetItem(itemId);

    public void SelectTab(string builderTabId, bool selectFirst)
    {
        // A move that is cancelled by closing the menu selects its building once more.
        if (!IsShown || FindTab(builderTabId) is not { } tab)
            return;
        SelectTab(tab);
        if (selectFirst)
            tab.Panel.SelectFirstItem();
        else
            tab.Panel.ResetSelection();
    }

    /// <summary>No card is chosen any more.</summary>
    public void Reset() => _currentTab?.Panel.ResetSelection();

    /// <summary>Marks a building's card and brings it into view.</summary>
    public void SelectItem(string builderTabId, string itemId)
    {
        // No first card is wanted here, since the next line names the one to mark; the reset
        // clears the earlier choice before that.
        SelectTab(builderTabId, selectFirst: false);
        FindTab(builderTabId)?.Panel.SelectItem(itemId);
    }

    /// <summary>Also begins its draft.</summary>
    public void ClickItem(string builderTabId, string itemId)
    {
        SelectItem(builderTabId, itemId);
        FindTab(builderTabId)?.Panel.ClickCurrentItem();
    }

    /// <summary>
    /// An index outside the list, negative ones included, does nothing.
    /// </summary>
    public void FocusItem(int panelIndex, string itemId) => _tabs.ElementAtOrDefault(panelIndex)?.Panel.FocusItem(itemId);

    public void TutorialHighlightTab(bool enable, string builderTabId, string? localizationId) =>
        FindTab(builderTabId)?.EnableTutorialHighlight(enable, localizationId);

    public void OnCloseClick()
    {
        Manager.SoundManager.PlayClickSound();
        BattleUi.SetState(BattleUiState.Default);
    }

    /// <summary>Takes one step back: out of a move, a draft or a selection, and at last out of the menu.</summary>
    public void CancelEdit()
    {
        if (Builder.IsMove)
            Builder.CancelMovingMode();
        else if (Builder.HasDraft)
            Builder.CancelBuilding();
        else if (Builder.HasSelection)
            Builder.DeselectStructure();
        else
            OnCloseClick();
        // Whichever step was taken above, no card stays chosen.
        Reset();
    }

    protected override void OnInit()
    {
        _currencyController.Init(Manager);
        _pointer.Init(BattleUi.Container.MainCamera);
        Listen(_closeButton, nameof(Button.Clicked), OnCloseClick);
        Listen(_cancelEditButton, nameof(Button.Clicked), CancelEdit);
        Listen(_leftTabButton, nameof(Button.Clicked), () => StepTab(-1));
        Listen(_rightTabButton, nameof(Button.Clicked), () => StepTab(1));
        Listen(_leftItemButton, nameof(Button.Clicked), () => _currentTab?.Panel.StepItem(-1));
        Listen(_rightItemButton, nameof(Button.Clicked), () => _currentTab?.Panel.StepItem(1));
        Listen(_chooseButton, nameof(Button.Clicked), () => _currentTab?.Panel.Choose());
        foreach (var description in References.BuilderTabDescriptions.Values.Where(FilterTab))
            AddTab(description);
        // Arrows make sense only between several tabs. Deciding it once is enough, because tabs
        // are added nowhere but in the loop above.
        _leftTabButton.Owner.SetActive(_tabs.Count > 1);
        _rightTabButton.Owner.SetActive(_tabs.Count > 1);
        _rootGo.SetActive(false);
    }

    protected override void OnDispose()
    {
        _currencyController.Dispose();
        _tabs.ForEach(static tab => tab.Dispose());
        _rootGo.SetActive(false);
    }

    protected override void OnUpdate()
    {
        if (!IsInited || !IsShown)
            return;
        // Having no tab at all counts the same as having a tab without cards.
        var hasCards = _currentTab is { Panel.ActiveItemsCount: > 0 };
        _keysRoot.SetActive(hasCards && Builder is { HasDraft: false, HasSelection: false });
        _emptyWarningGo.SetActive(!hasCards);
        // Hidden while a draft is in hand, even if the builder is being steered. The position is
        // still followed below, so it is current when the pointer comes back.
        _pointer.Owner.SetActive(Builder is { IsSteered: true, HasDraft: false });
        _pointer.Follow(Builder.Pointer);
    }

    /// <summary>
    /// A tab must match the location in two ways: clan base or not, and the same custom tag. Where
    /// building is disabled no tab passes, and the menu stays empty. It is checked only in OnInit,
    /// so a later change of the location adds or removes no tab.
    /// </summary>
    private bool FilterTab(BuilderTabDescription tab) => Battle.Location is { IsBuilderEnabled: true } location
        && tab.IsClan == location.IsMyClanBase && tab.CustomBuilderTag == location.Description.CustomBuilderTag;

    private void AddTab(BuilderTabDescription description)
    {
        var (tab, panel) = (_tabPrefab.Copy(_tabsRoot), _panelPrefab.Copy(_panelsRoot));
        // The tab also sets up the panel and later disposes of it, so the panel needs no call of
        // its own here.
        tab.Init(Manager, Battle, panel, description);
        Listen(tab, nameof(tab.OnClick), (BuilderUiTabController clicked) => SelectTab(clicked));
        Listen(panel, nameof(panel.OnNotify), Notify);
        _tabs.Add(tab);
    }

    private BuilderUiTabController? FindTab(string builderTabId) => _tabs.Find(tab => tab.BuilderTabId == builderTabId);

    private void SelectTab(BuilderUiTabController? tab)
    {
        // Selecting the current tab again doesn't switch it off first, but it is still activated
        // once more and the builder is told. Null leaves no tab current.
        if (tab != _currentTab)
            _currentTab?.SetActive(false);
        _currentTab = tab;
        tab?.SetActive(true);
        Builder.ChangeStructureCategory();
    }

    private void StepTab(int step)
    {
        // The ends hold and don't wrap round. With three tabs, a step of 1 from index 2 gives 3,
        // which is clamped to 2: the same tab is selected again, and its first card with it.
        if (_currentTab is not null)
            SelectTab(_tabs[Math.Clamp(_tabs.IndexOf(_currentTab) + step, 0, _tabs.Count - 1)].BuilderTabId, selectFirst: true);
    }

    private void Notify(string text)
    {
        // Messages don't queue: one that arrives while another plays, or while a draft is in hand,
        // is dropped.
        if (Builder.HasDraft || _notifyAnimation.IsPlaying)
            return;
        _notifyText.SetLocalizedText(text);
        _notifyAnimation.SetTrigger("SpecialMessage");
    }
}
