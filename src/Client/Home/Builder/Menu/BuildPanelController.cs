using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Client.Shop;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>The cards of all that can be built at the location. They are made when their tab is first opened, and follow the base while it is.</summary>
public sealed class BuildPanelController : BattleHudPart
{
    /// <summary>Of the row, on both sides of a card that is brought into view: its neighbours show what else there is.</summary>
    private const float RevealMargin = 440;

    private readonly List<BuildPanelItemController> _items = [];
    private readonly HashSet<BuildingDescription> _newBuildings = [];

    [Authored] private BuildPanelItemController _itemPrefab;
    [Authored] private ScrollView _scroll;

    /// <summary>What the shop has for builders stands behind the cards.</summary>
    [Authored] private SceneObject _itemsRoot;
    [Authored] private ShopV2KioskController _kiosk;

    private List<BuildingDescription> _sortedBuildingList = [];
    private BuildPanelItemController? _currentItem;
    private BuildPanelItemController? _markedItem;
    private bool _isStale;

    /// <summary>With a translated text.</summary>
    public event Action<string>? OnNotify;

    public bool HasSelection => _currentItem is { Owner.ActiveSelf: true };

    [NotAuthored]
    public int ActiveItemsCount { get; private set; }

    private List<BuildPanelItemController> ActiveItems => _items.FindAll(static item => item.Owner.ActiveSelf);

    public void Init(GameManager manager, BattleController battle, BuilderTabDescription tab)
    {
        Init(manager, battle);
        _sortedBuildingList = [.. BuildingAvailability.Catalogue(References)
            .Where(building => References.BuilderTabDescriptions[building.BuilderTabId].IsClan == tab.IsClan)];
        Owner.SetActive(false);
        _kiosk.Init(manager, tab.KioskId);
    }

    /// <summary>Opening the menu counts as seeing what is new; the cards say so until it is opened again.</summary>
    public void TakeNewMarks()
    {
        _newBuildings.Clear();
        if (Manager.NewBuildings is not { } marks)
            return;
        _newBuildings.UnionWith(BuildingAvailability.Catalogue(References).Where(building => marks.IsNewItem(building.Id)));
        foreach (var building in _newBuildings)
            marks.RemoveNewItemMark(building.Id);
    }

    public void SetActive(bool state)
    {
        if (state == Owner.ActiveSelf)
            return;
        Owner.SetActive(state);
        ResetSelection();
        if (!state)
            return;
        var (buildings, storage) = (Battle.Location.Buildings, Battle.Location.Builder.StorageInventories);
        ListenWhileShown(buildings, nameof(buildings.Added), (BuildingModel _) => MarkStale());
        ListenWhileShown(buildings, nameof(buildings.Removed), (BuildingModel _) => MarkStale());
        ListenWhileShown(storage, nameof(storage.InventoriesChanged), MarkStale);
        ListenWhileShown(Hero.Inventories, nameof(IInventories.InventoryChanged), (IInventories _) => MarkStale());
        ListenWhileShown(Hero, nameof(Hero.OnLevelChanged), (int _, int _) => MarkStale());
        ListenWhileShown(Battle.BuilderController, nameof(BuilderController.OnBuildingCanceled), ResetSelection);
        UpdateItems();
        // The row always begins at the same place, so that its cards are where they were the last time.
        _scroll.NormalizedPosition = Vector2.Zero;
    }

    public BuildPanelItemController? GetItem(string itemId) => _items.Find(item => item.BuildingDescription.Id == itemId);

    public void ResetSelection() => SetCurrent(null);

    public void SelectFirstItem() => SetCurrent(ActiveItems.FirstOrDefault());

    public void SelectItem(string itemId) => SetCurrent(GetItem(itemId));

    public void StepItem(int step)
    {
        if (ActiveItems is [_, ..] items)
            SetCurrent(items[Math.Clamp(items.FindIndex(item => item == _currentItem) + step, 0, items.Count - 1)]);
    }

    public void FocusItem(string itemId) => Reveal(GetItem(itemId));

    /// <summary>Presses the current card. Without one, the card that a lesson marks is pressed, or else the first becomes current.</summary>
    public void Choose()
    {
        if (HasSelection)
            ClickCurrentItem();
        else if (ActiveItems.Find(static item => item.TutorialUiHighlight.IsHighlighted) is { } marked)
            OnItemSelected(marked);
        else
            SelectFirstItem();
    }

    public void ClickCurrentItem()
    {
        if (_currentItem is not null)
            OnItemSelected(_currentItem);
    }

    protected override void OnDispose() => _items.ForEach(static item => item.Dispose());

    protected override void OnUpdate()
    {
        if (!IsInited)
            return;
        UpdateMark();
        if (_isStale)
            UpdateItems();
    }

    private void MarkStale() => _isStale = true;

    private void UpdateItems()
    {
        (_isStale, ActiveItemsCount) = (false, 0);
        foreach (var building in _sortedBuildingList.Skip(_items.Count))
        {
            var card = _itemPrefab.Copy(_itemsRoot);
            card.Init(Manager, Battle, building);
            card.Owner.SetActive(false);
            Listen(card, nameof(card.OnClick), OnItemSelected);
            _items.Add(card);
        }

        foreach (var item in _items)
        {
            var isAvailable = CheckBuildingAvailable(item.BuildingDescription);
            item.Owner.SetActive(isAvailable);
            if (!isAvailable)
                continue;
            ActiveItemsCount++;
            item.UpdateState(_newBuildings.Contains(item.BuildingDescription));
        }
    }

    private bool CheckBuildingAvailable(BuildingDescription building) =>
        BuildingAvailability.CheckAvailableByBuildingsCount(building, Battle.Location)
        && BuildingAvailability.CheckBuildingAvailable(building, World, evenIfLocked: true);

    private void SetCurrent(BuildPanelItemController? item)
    {
        _currentItem = item;
        UpdateMark();
        Reveal(item);
    }

    /// <summary>A draft's card stays marked while the arrows go on to others.</summary>
    private void UpdateMark()
    {
        var marked = Battle.BuilderController.GetCurrentBuildingId() is { } draft ? GetItem(draft) : _currentItem;
        if (marked == _markedItem)
            return;
        _markedItem?.SetSelection(false);
        _markedItem = marked;
        marked?.SetSelection(true);
    }

    private void Reveal(BuildPanelItemController? item)
    {
        if (item is not { Owner.ActiveInTree: true })
            return;
        Stage.Ui.RebuildAll();
        _scroll.Reveal((Rect)item.Transform, RevealMargin);
    }

    private void OnItemSelected(BuildPanelItemController item)
    {
        if (item.IsLocked)
            return;
        Manager.SoundManager.PlayClickSound();
        if (CheckBuildingAvailable(item.BuildingDescription))
        {
            Battle.BuilderController.StartBuilding(item.BuildingDescription);
        }
        else
        {
            Battle.BuilderController.CancelBuilding();
            OnNotify?.Invoke("build_button_not_enough_materials".ToLocalized());
        }

        // The row stays where it is: the next click goes to what the player sees under the pointer.
        _currentItem = item;
        UpdateMark();
    }
}
