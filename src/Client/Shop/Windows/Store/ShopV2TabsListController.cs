using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>The shop's tabs, with the inbox as the last. Leaving a tab marks it as seen.</summary>
public sealed class ShopV2TabsListController : ControllerBase
{
    [Authored] private SceneObject _tabsRoot;
    [Authored] private ShopV2TabController _tabTemplate;
    [Authored] private ShopV2InboxTabController _inboxTab;
    [Authored] private Button _prevCategoryButton;
    [Authored] private Button _nextCategoryButton;

    private InstantiableUiList<ShopV2TabController> _tabs = null!;
    private GameManager _manager = null!;

    /// <summary>Packs are marked as seen one by one; the tabs count them once, at the end of the frame.</summary>
    private bool _isStale;

    public event Action? OnTabSelected;

    /// <summary>Null while the shop is closed, or has no tab to show.</summary>
    [NotAuthored] public string? CurrentTabId { get; private set; }

    public bool IsInboxTabSelected => CurrentTabId == ShopViews.InboxCategory;

    private ShopV2Model Model => _manager.RunningPlayer.ShopV2Model;

    private List<string> ActiveTabIds => Model.Tabs.GetActualTabs(includingDisabled: false).ConvertAll(static tab => tab.Description.Id);

    public void Init(GameManager manager)
    {
        _manager = manager;
        _tabs = new(_tabTemplate, _tabsRoot, manager);
        _inboxTab.Init(manager);
        Listen(_inboxTab, nameof(_inboxTab.OnSelect), SelectInboxTab);
        Listen(_prevCategoryButton, nameof(Button.Clicked), SelectPrevTab);
        Listen(_nextCategoryButton, nameof(Button.Clicked), SelectNextTab);
    }

    /// <param name="tabId">One that the shop doesn't have gives the first.</param>
    public void OnShow(string? tabId)
    {
        CurrentTabId = ActiveTabIds.FirstOrDefault();
        if (!string.IsNullOrEmpty(tabId) && tabId != CurrentTabId)
        {
            // The shop opens at its first tab and goes on from there, so that one counts as seen, with all that is new in it.
            Model.PopulatePacks();
            SetCurrentTabWatched();
            CurrentTabId = tabId;
        }

        _inboxTab.OnShow();
        ListenWhileShown(Model, nameof(Model.OnWatched), () => { _isStale = true; });
        ListenWhileShown(_manager.RunningPlayer.Vips.Global, nameof(VipModel.OnActiveChanged), Model.PopulatePacks);
    }

    public void UpdateContent()
    {
        if (!IsInboxTabSelected && !Model.Tabs.GetActualTabs(includingDisabled: true).Exists(tab => tab.Description.Id == CurrentTabId))
            CurrentTabId = ActiveTabIds.FirstOrDefault();
        ShowTabs();
    }

    public void SelectTab(string tabId)
    {
        if (tabId == CurrentTabId)
            return;
        SetCurrentTabWatched();
        CurrentTabId = tabId;
        OnTabSelected?.Invoke();
    }

    public void SelectInboxTab() => SelectTab(ShopViews.InboxCategory);

    public void SelectNextTab() => SelectTabShift(1);

    public void SelectPrevTab() => SelectTabShift(-1);

    /// <summary>The inbox lies between the last tab and the first.</summary>
    private void SelectTabShift(int shift)
    {
        var ids = ActiveTabIds;
        if (ids.Count == 0)
            return;
        var next = IsInboxTabSelected && shift < 0 ? ids.Count - 1 : ids.IndexOf(CurrentTabId ?? "") + shift;
        SelectTab(ids.ElementAtOrDefault(next) ?? ShopViews.InboxCategory);
    }

    public void BlinkInbox() => _inboxTab.Blink();

    public void OnHide()
    {
        EndListeningWhileShown();
        _inboxTab.OnHide();
        SetCurrentTabWatched();
        CurrentTabId = null;
    }

    protected override void OnLateUpdate()
    {
        if (_isStale)
            ShowTabs();
    }

    private void ShowTabs()
    {
        _isStale = false;
        _inboxTab.SetSelected(IsInboxTabSelected);
        _tabs.Fill(Model.Tabs.GetActualTabs(includingDisabled: true), (view, tab) =>
            view.Setup(tab, tab.Description.Id == CurrentTabId, SelectTab));
    }

    private void SetCurrentTabWatched() => Model.Tabs.GetTab(CurrentTabId ?? "")?.Watch.SetWatched();
}
