/*
 * Shows the order in which the player's pets are sorted and opens a panel of rows to pick another.
 * PetsModel holds the order: a click on a row is passed to the pet list widget, and the button and
 * its rows are redrawn when PetsModel.Sorted fires. SetPetListWidget has to be called before a
 * pick can sort anything. Show starts the listening; Hide ends it, lets go of the widget and
 * closes the panel.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>Shows how the vault is sorted, and opens the menu of orders.</summary>
public sealed class PetVaultSortButtonController : HudPart
{
    [Authored] private Button _openSortPanelButton;
    [Authored] private Rect _sortPanel;
    [Authored] private Button _closeSortPanelButton;
    [Authored] private Image _icon;
    [Authored] private Image _arrow;
    [Authored] private PetVaultSortButtonPanelItemController _itemPrefab;

    private SelectableUiList<PetVaultSortButtonPanelItemController, string> _items = null!;
    /// <summary>
    /// Null until SetPetListWidget and again after Hide; a picked order then sorts nothing.
    /// </summary>
    private PetListWidget? _petList;
    private string _analyticsVia = "";

    private PetsModel Pets => Player.Pets.Pets;

    /// <param name="petList">What it sorts.</param>
    /// <param name="analyticsVia">Names the window, for statistics.</param>
    public void SetPetListWidget(PetListWidget? petList, string analyticsVia) => (_petList, _analyticsVia) = (petList, analyticsVia);

    public void Show()
    {
        ListenWhileShown(Pets, nameof(PetsModel.Sorted), UpdateView);
        UpdateView();
    }

    public void Hide()
    {
        EndListeningWhileShown();
        SetPetListWidget(null, "");
        // Not ClosePanel, which would report a click to the statistics although the player closed
        // nothing.
        HidePanel();
    }

    public void SetInteractable(bool interactable) =>
        _openSortPanelButton.SetBlocked(interactable ? null : "ui_pet_vault_empty".ToLocalized());

    protected override void OnInit()
    {
        _items = new(_itemPrefab, _sortPanel.Owner, Manager);
        Listen(_items, nameof(_items.Selected), OnItemClicked);
        Listen(_openSortPanelButton, nameof(Button.Clicked), OnOpenSortPanelButtonClicked);
        Listen(_closeSortPanelButton, nameof(Button.Clicked), ClosePanel);
    }

    protected override void OnDispose() => _items.Dispose();

    protected override void OnUpdate()
    {
        // Only the first touch counts, and only in the update in which it begins.
        if (!_sortPanel.Owner.ActiveSelf || Stage.Input.Touches is not { Count: > 0 } touches || touches[0].Phase != TouchPhase.Began)
            return;
        // The open button is spared because its own click closes the panel. If the touch closed it
        // here, the click that follows would find it shut and open it again.
        if (!_sortPanel.Contains(touches[0].Position) && !((Rect)_openSortPanelButton.Transform).Contains(touches[0].Position))
            ClosePanel();
    }

    private void UpdateView()
    {
        var arrow = Pets.SortedAscending ? "icon/up" : "icon/down";
        _icon.SetSprite(PetListSortExtensions.GetIcon(Pets.LastSortType));
        _arrow.SetSprite(arrow);
        // The rows share one arrow, that of the present direction, so a change of direction alone
        // also needs a refill.
        _items.Fill(PetListSortExtensions.SortTypes, (item, type) => item.Setup(type, arrow, type == Pets.LastSortType));
    }

    private void OnOpenSortPanelButtonClicked()
    {
        Manager.SoundManager.PlayClickSound();
        if (_sortPanel.Owner.ActiveSelf)
            ClosePanel();
        else
            OpenPanel();
    }

    private void OpenPanel()
    {
        _sortPanel.Owner.SetActive(true);

        // Or they would act on the murvels behind it.
        Manager.GamepadManager.GamepadNavigation.TakeOver(_sortPanel.Owner);
        // If the present order is not among SortTypes, FirstOrDefault gives a default pair with
        // index 0, so the first row is selected.
        var present = PetListSortExtensions.SortTypes.Index().FirstOrDefault(each => each.Item == Pets.LastSortType);
        Stage.Ui.Select(_items[present.Index].Owner);
    }

    private void OnItemClicked(string sortType)
    {
        Manager.SoundManager.PlayClickSound();
        // The panel stays open after a pick; the redraw comes by way of the Sorted event.
        _petList?.Sort(sortType);
    }

    private void ClosePanel()
    {
        HidePanel();
        // Sent on closing, whether or not an order was picked, and so it names the order in force
        // at that moment.
        Manager.AnalyticsManager.SendButtonClick($"sort_{Pets.LastSortType}_{(Pets.SortedAscending ? "asc" : "desc")}", _analyticsVia);
    }

    private void HidePanel()
    {
        _sortPanel.Owner.SetActive(false);
        Manager.GamepadManager.GamepadNavigation.GiveBack(_sortPanel.Owner);
    }
}
