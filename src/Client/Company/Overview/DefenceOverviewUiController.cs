/*
 * Lists the defence slots of all clan buildings as panels and keeps track of the chosen one. Show
 * subscribes to the buildings and fills the list; a clan building added or removed fills it again.
 * Clicks and the two arrow buttons meet in SelectPanel, which raises OnDefenceSlotSelected for
 * whoever moves the view. Hide ends the subscriptions and clears the choice.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Company;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>A card for each post of the clan's grounds, those that are held first. Choosing one moves the camera there.</summary>
public sealed class DefenceOverviewUiController : BattleHudPart
{
    [Authored] private SceneObject _rootGo;
    [Authored] private Button _closeButton;
    [Authored] private Button _leftItemButton;
    [Authored] private Button _rightItemButton;
    [Authored] private DefenceOverviewUiPanelController _panelPrefab;
    [Authored] private ScrollView _scroll;
    [Authored] private Text _header;

    /// <summary>
    /// Kept apart from the subscriptions made while shown, because each refill replaces these while
    /// those to the buildings go on.
    /// </summary>
    private readonly Subscriptions _ofSlots = new();
    private SelectableUiList<DefenceOverviewUiPanelController, DefenceOverviewUiPanelController> _panels = null!;
    private DefenceOverviewUiPanelController? _currentPanel;

    public event Action<ClanBuildingModel, DefenceSlot>? OnDefenceSlotSelected;

    /// <summary>
    /// Evaluated anew at each enumeration, so every use sees the buildings as they are at that
    /// moment.
    /// </summary>
    private IEnumerable<(ClanBuildingModel Building, DefenceSlot Slot)> Posts => Battle.Location.Buildings.Get<ClanBuildingModel>()
        .SelectMany(static building => building.DefenceSlots.Values, static (building, slot) => (building, slot));

    public void Show()
    {
        var buildings = Battle.Location.Buildings;
        _rootGo.SetActive(true);
        ListenWhileShown(buildings, nameof(buildings.Added), (BuildingModel building) => OnBuildingsChanged(building));
        ListenWhileShown(buildings, nameof(buildings.Removed), (BuildingModel building) => OnBuildingsChanged(building));
        UpdatePanels();
        _scroll.NormalizedPosition = Vector2.Zero;
    }

    public void Hide()
    {
        EndListeningWhileShown();
        _ofSlots.End();
        // Hiding a panel also ends its own subscriptions and the routine of its fuel cell.
        foreach (var panel in _panels)
            panel.Hide();
        _currentPanel = null;
        _rootGo.SetActive(false);
    }

    public void SelectPanel(DefenceOverviewUiPanelController panel)
    {
        _currentPanel?.SetSelected(false);
        _currentPanel = panel;
        panel.SetSelected(true);
        _scroll.Reveal((Rect)panel.Transform);
        if (panel is { Building: { } building, DefenceSlot: { } slot })
            OnDefenceSlotSelected?.Invoke(building, slot);
    }

    protected override void OnInit()
    {
        _panels = new(_panelPrefab, _scroll.Content!.Owner, Manager);
        Listen(_panels, nameof(_panels.Selected), SelectPanel);
        Listen(_closeButton, nameof(Button.Clicked), OnCloseClick);
        Listen(_leftItemButton, nameof(Button.Clicked), () => Step(-1));
        Listen(_rightItemButton, nameof(Button.Clicked), () => Step(1));
        _rootGo.SetActive(false);
    }

    protected override void OnDispose()
    {
        _ofSlots.End();
        _panels.Dispose();
    }

    private void OnCloseClick()
    {
        Manager.SoundManager.PlayClickSound();
        BattleUi.SetState(BattleUiState.Default);
    }

    private void OnBuildingsChanged(BuildingModel building)
    {
        // Posts come from clan buildings alone, so other buildings can't change the list.
        if (building is ClanBuildingModel)
            UpdatePanels();
    }

    private void UpdatePanels()
    {
        // The panels are about to get posts anew, and a kept choice could end up marking a
        // different one.
        _currentPanel?.SetSelected(false);
        _currentPanel = null;
        // True sorts above false, and the sort is stable: held posts come first, and within each
        // group the order of the buildings stays. A later change of defender updates the header
        // only, not this order.
        _panels.Fill(Posts.OrderByDescending(static post => post.Slot.HasCharacter), static (panel, post) => panel.Show(post.Building, post.Slot));
        // The old subscriptions go first, else a slot that is still listed would call UpdateHeader
        // twice.
        _ofSlots.End();
        foreach (var (_, slot) in Posts)
            _ofSlots.Add(slot, nameof(slot.OnCharacterChanged), UpdateHeader);
        UpdateHeader();
    }

    /// <summary>More defenders than members there can't be.</summary>
    private void UpdateHeader()
    {
        var (held, all) = (Posts.Count(static post => post.Slot.HasCharacter), Posts.Count());
        // With 3 of 8 posts held and 5 members the header gets 3 and 5; without a clan the second
        // number is 0.
        _header.SetLocalizedText("ui_clan_defence_header".ToLocalized(held, Math.Min(all, Manager.ClanManager.MyClan?.MembersCount ?? 0)));
    }

    private void Step(int way)
    {
        var shown = _panels.Where(static panel => panel.Owner.ActiveSelf).ToList();
        // With nothing chosen, right gives Min(1, 0) = 0, the first panel, and left gives -1,
        // which the range check turns away. Otherwise it is the neighbour's index; at either end
        // the step does nothing.
        var next = _currentPanel is null ? Math.Min(way, 0) : shown.IndexOf(_currentPanel) + way;
        if (next >= 0 && next < shown.Count)
            SelectPanel(shown[next]);
    }
}
