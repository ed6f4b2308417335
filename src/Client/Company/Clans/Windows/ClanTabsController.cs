/*
 * Connects the tab toggles with the clan panels through a state machine. SelectTab shows the
 * toggles that fit the player, then selects one; its OnSelect comes back to OnTabSelect, which
 * maps the tab to a panel and changes the state. A click by the player takes the same way from the
 * toggle on, without touching SelectedTab. Init has to run first, as the visible tabs and the
 * default one depend on the manager's clan.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Templates;

namespace Murvel.Client.Company;

public enum ClanTabType
{
    JoinClan,
    SearchClan,
    CreateClan,
    MyClan,
}

/// <summary>The tabs for players with a clan, and for those without one, and the panels behind them.</summary>
public sealed class ClanTabsController : ControllerBase
{
    private readonly UiFsm<ClanPanelType> _fsm = new();

    [Authored] private List<ClanPanelState> _panels = [];

    /// <summary>One of each <see cref="ClanTabType"/>.</summary>
    [Authored] private List<ClanTabToggle> _toggles = [];

    private GameManager _manager = null!;

    /// <summary>The game's choice; the player may have gone on to another.</summary>
    [NotAuthored]
    public ClanTabType SelectedTab { get; private set; }

    private bool HasClan => _manager.ClanManager.MyClan is not null;

    private ClanTabType DefaultTab => HasClan ? ClanTabType.MyClan : ClanTabType.JoinClan;

    public void Init(GameManager manager)
    {
        _manager = manager;
        foreach (var toggle in _toggles)
        {
            toggle.Init(manager);
            Listen(toggle, nameof(toggle.OnSelect), OnTabSelect);
        }

        _fsm.Init(manager);
        foreach (var panel in _panels)
        {
            panel.TabsController = this;
            _fsm.AddState(panel);
        }
    }

    public void Dispose()
    {
        _fsm.Dispose();
        EndListening();
    }

    public void Show() => SelectTab(DefaultTab);

    public void Hide() => _fsm.Hide();

    public void SelectTab(ClanTabType tab)
    {
        UpdateTogglesVisibility();
        SelectedTab = tab;
        _toggles.Find(toggle => toggle.Tab == tab)?.Select();
    }

    /// <summary>The server may have told that the player has another clan than before.</summary>
    public void KeepValidTab()
    {
        UpdateTogglesVisibility();
        // If the player gets a clan while CreateClan is selected, that tab is hidden and MyClan is
        // selected; if the clan is lost on MyClan, JoinClan is.
        if (SelectedTab != ClanTabType.JoinClan && !IsTabVisible(SelectedTab))
            SelectTab(DefaultTab);
    }

    public void UpdateMyClanToggle()
    {
        if (_manager.ClanManager.MyClan is { } clan)
            _toggles.Find(static toggle => toggle.Tab == ClanTabType.MyClan)?.SetClan(clan);
    }

    /// <summary>
    /// The pattern binds tighter than ==, so two truths are compared: with a clan SearchClan and
    /// MyClan are visible, without one JoinClan and CreateClan.
    /// </summary>
    private bool IsTabVisible(ClanTabType tab) => HasClan == tab is ClanTabType.SearchClan or ClanTabType.MyClan;

    private void UpdateTogglesVisibility()
    {
        foreach (var toggle in _toggles)
            toggle.Owner.SetActive(IsTabVisible(toggle.Tab));
        UpdateMyClanToggle();
    }

    /// <summary>
    /// JoinClan and SearchClan both fall to the default arm and share the Search panel.
    /// </summary>
    private static ClanPanelType GetPanel(ClanTabType tab) => tab switch
    {
        ClanTabType.CreateClan => ClanPanelType.CustomizeClan,
        ClanTabType.MyClan => ClanPanelType.MyClan,
        _ => ClanPanelType.Search,
    };

    private void OnTabSelect(ClanTabType tab) => _fsm.ChangeState(GetPanel(tab));
}
