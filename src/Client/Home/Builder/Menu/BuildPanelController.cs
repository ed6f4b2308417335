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

/// <summary>The cards of one tab. They are made when the tab is first opened, and follow the base while it is.</summary>
public sealed class BuildPanelController : BattleHudPart
{
    /// <summary>Levels of the story ahead of the player. What comes later is folded away.</summary>
    private const int SoonLevels = 3;

    private readonly List<BuildPanelItemController> _items = [];
    private readonly HashSet<BuildingDescription> _newBuildings = [];

    [Authored] private BuildPanelItemController _itemPrefab;
    [Authored] private ScrollView _scroll;
    [Authored] private ShopV2KioskController _kiosk;

    /// <summary>Lists what comes much later as well.</summary>
    [Authored] private Button _laterButton;
    [Authored] private Text _laterText;

    private List<BuildingDescription> _sortedBuildingList = [];
    private BuildPanelItemController? _currentItem;
    private bool _isStale;
    private bool _showsLater;

    /// <summary>With a translated text.</summary>
    public event Action<string>? OnNotify;

    public bool HasSelection => _currentItem is { Owner.ActiveSelf: true };

    /// <summary>The id of the building whose card is marked.</summary>
    public string? Selection => HasSelection ? _currentItem!.BuildingDescription.Id : null;

    /// <summary>Cards that are folded away count too.</summary>
    [NotAuthored]
    public int ActiveItemsCount { get; private set; }

    private List<BuildPanelItemController> ActiveItems => _items.FindAll(static item => item.Owner.ActiveSelf);

    public void Init(GameManager manager, BattleController battle, BuilderTabDescription tab)
    {
        Init(manager, battle);
        _sortedBuildingList = [.. BuildingAvailability.Catalogue(References).Where(building => building.BuilderTabId == tab.Id)];
        Owner.SetActive(false);
        _kiosk.Init(manager, tab.KioskId);
        Listen(_laterButton, nameof(Button.Clicked), ShowLater);
    }

    /// <summary>Opening the menu counts as seeing what is new; the cards say so until it is opened again.</summary>
    /// <returns>Whether anything is.</returns>
    public bool TakeNewMarks()
    {
        _newBuildings.Clear();
        _newBuildings.UnionWith(_sortedBuildingList.Where(building => Manager.NewBuildings?.RemoveNewItemMark(building.Id) == true));
        return _newBuildings.Count > 0;
    }

    public void SetActive(bool state)
    {
        if (state == Owner.ActiveSelf)
            return;
        Owner.SetActive(state);
        _showsLater = false;
        ResetSelection();
        if (!state)
            return;
        var (buildings, storage) = (Battle.Location.Buildings, Battle.Location.Builder.StorageInventories);
        ListenWhileShown(buildings, nameof(buildings.Added), (BuildingModel _) => MarkStale());
        ListenWhileShown(buildings, nameof(buildings.Removed), (BuildingModel _) => MarkStale());
        ListenWhileShown(storage, nameof(storage.InventoriesChanged), MarkStale);
        ListenWhileShown(Hero.Inventories, nameof(IInventories.InventoryChanged), (IInventories _) => MarkStale());
        ListenWhileShown(Hero, nameof(Hero.OnLevelChanged), (int _, int _) => MarkStale());
        ListenWhileShown(Battle.BuilderController, nameof(BuilderController.OnBuildingCanceled), DropUnlessStepped);
        UpdateItems();
    }

    public BuildPanelItemController? GetItem(string itemId) => _items.Find(item => item.BuildingDescription.Id == itemId);

    public void ResetSelection() => SetCurrent(null);

    public void SelectFirstItem() => SetCurrent(ActiveItems.FirstOrDefault());

    public void SelectItem(string itemId) => SetCurrent(GetItem(itemId));

    public void StepItem(int step)
    {
        if (step > 0 && _laterButton.Owner.ActiveSelf && _currentItem == ActiveItems.LastOrDefault())
            ShowLater();
        if (ActiveItems is [_, ..] items)
            SetCurrent(items[Math.Clamp(items.FindIndex(item => item == _currentItem) + step, 0, items.Count - 1)]);
    }

    public void FocusItem(string itemId) => Reveal(GetItem(itemId));

    public void ClickCurrentItem()
    {
        if (_currentItem is not null)
            OnItemSelected(_currentItem);
    }

    protected override void OnDispose() => _items.ForEach(static item => item.Dispose());

    protected override void OnUpdate()
    {
        if (_isStale && IsInited)
            UpdateItems();
    }

    private void MarkStale() => _isStale = true;

    /// <summary>Without a mouse the player goes on from the card that was chosen last.</summary>
    private void DropUnlessStepped()
    {
        if (Manager.GamepadManager.IsKeyboardConnected && !Battle.BuilderController.IsSteered)
            ResetSelection();
    }

    /// <summary>What is built for good keeps its card while the player stays at the location, so that all others keep their places.</summary>
    private void UpdateItems()
    {
        (_isStale, ActiveItemsCount) = (false, 0);
        foreach (var building in _sortedBuildingList.Skip(_items.Count))
        {
            var card = _itemPrefab.Copy(_scroll.Content!.Owner);
            card.Init(Manager, Battle, building);
            card.Owner.SetActive(false);
            Listen(card, nameof(card.OnClick), OnItemSelected);
            _items.Add(card);
        }

        var later = 0;
        foreach (var item in _items)
        {
            var isListed = CheckBuildingAvailable(item.BuildingDescription) || item.Owner.ActiveSelf;
            var isFolded = isListed && !_showsLater && item != _currentItem && item.IsFarOff(SoonLevels);
            item.Owner.SetActive(isListed && !isFolded);
            later += isFolded ? 1 : 0;
            ActiveItemsCount += isListed ? 1 : 0;
            if (item.Owner.ActiveSelf)
                item.UpdateState(_newBuildings.Contains(item.BuildingDescription));
        }

        _laterButton.Owner.SetActive(later > 0);
        _laterButton.Owner.Index = _scroll.Content!.Owner.Children.Count - 1;
        _laterText.SetLocalizedText("builder_later".ToLocalized(later));
    }

    private void ShowLater()
    {
        Manager.SoundManager.PlayClickSound();
        _showsLater = true;
        UpdateItems();
    }

    private bool CheckBuildingAvailable(BuildingDescription building) =>
        BuildingAvailability.CheckAvailableByBuildingsCount(building, Battle.Location)
        && BuildingAvailability.CheckBuildingAvailable(building, World, evenIfLocked: true);

    private void SetCurrent(BuildPanelItemController? item)
    {
        _currentItem?.SetSelection(false);
        _currentItem = item;
        item?.SetSelection(true);
        if (item is { Owner.ActiveSelf: false })
            UpdateItems();
        Reveal(item);
    }

    private void Reveal(BuildPanelItemController? item)
    {
        if (item is not { Owner.ActiveInTree: true })
            return;
        Stage.Ui.RebuildAll();
        _scroll.Reveal((Rect)item.Transform);
    }

    private void OnItemSelected(BuildPanelItemController item)
    {
        if (item.GetLockText() is { } locked)
        {
            Battle.BuilderController.ResetEditing();
            OnNotify?.Invoke(locked);
        }
        else if (!CheckBuildingAvailable(item.BuildingDescription))
        {
            Battle.BuilderController.ResetEditing();
            OnNotify?.Invoke((BuildingAvailability.CheckAvailableByBuildingsCount(item.BuildingDescription, Battle.Location)
                ? "build_button_not_enough_materials" : "builder_notify_limit").ToLocalized());
        }
        else
        {
            Manager.SoundManager.PlayClickSound();
            Battle.BuilderController.StartBuilding(item.BuildingDescription);
            SetCurrent(item);
        }
    }
}
