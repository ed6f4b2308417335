using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>One look of a pot. Stacks go in by a double click, or by being dropped on it.</summary>
public sealed class SacrificingPotPanel : ControllerBase
{
    private const string AnalyticsSource = "pot";

    [Authored] private Text _header;
    [Authored] private Text _description;
    [Authored] private Rect _potDrop;
    [Authored] private SceneObject _potHighlight;

    /// <summary>They appear one by one as it fills.</summary>
    [Authored] private SceneObject[] _potStates = [];
    [Authored] private SceneObject _acceptedRoot;
    [Authored] private TooltipItemCell _acceptedTemplate;
    [Authored] private TooltipItemCell _resultItem;
    [Authored] private ProgressBar _progressBar;
    [Authored] private Text _progressAmount;
    [Authored] private Button _takeButton;

    private GameManager _manager = null!;
    private InstantiableUiList<TooltipItemCell> _accepted = null!;
    private InventoryDragDropHandler? _dragDropHandler;
    private PotDescription _pot = null!;
    private LimitedResource _fill = null!;
    private Vector2 _pointer;

    public string SacrificingPotPanelId { get; set; } = "";

    private World World => _manager.RunningWorld;

    private int Room => (int)(_fill.Maximum - _fill.Amount);

    public void Init(GameManager manager)
    {
        _manager = manager;
        _accepted = new(_acceptedTemplate, _acceptedRoot, manager);
        _resultItem.Init(manager);
        Listen(_takeButton, nameof(Button.Clicked), TakeReward);
        Hide();
    }

    public void Show(PotDescription pot)
    {
        (_pot, _fill) = (pot, (LimitedResource)World.Player.Resources[pot.Resource]);
        Owner.SetActive(true);
        var cells = _manager.UiManager.InventoryViewModel;
        ListenWhileShown(cells, nameof(cells.OnDragBegin), (IInventoryCell cell) => _potHighlight.SetActive(Accepts(cell.Stack)));
        ListenWhileShown(cells, nameof(cells.OnDrag), (PointerEvent pointer) => { _pointer = pointer.Position; });
        ListenWhileShown(cells, nameof(cells.OnDragEnd), OnDragEnd);
        ListenWhileShown(cells, nameof(cells.OnDoubleClick), Put);
        _dragDropHandler = new InventoryDragDropHandler(_manager, null, useDoubleClick: false);
        _potHighlight.SetActive(false);
        _header.SetTerm(pot.Header);
        _description.SetTerm(pot.Description);
        _accepted.Fill(pot.Items, (cell, id) => ShowAccepted(cell, World.References.InventoryStacks[id]));
        _resultItem.Show(pot.Reward.Preview(World)[0]);
        UpdateProgress();
    }

    public void Hide()
    {
        _dragDropHandler?.Dispose();
        _dragDropHandler = null;
        EndListeningWhileShown();
        Owner.SetActive(false);
    }

    private void ShowAccepted(TooltipItemCell cell, InventoryStackDescription item) =>
        cell.Show(item.Sprite, item.Rarity, 1, () => TooltipModel.BuildFromId(item.Id, World));

    private bool Accepts(IInventoryStack? stack) => stack is not null && _pot.Items.Contains(stack.Id) && Room > 0;

    private void OnDragEnd(IInventoryCell cell)
    {
        _potHighlight.SetActive(false);
        if (_potDrop.Contains(_pointer))
            Put(cell);
    }

    private void Put(IInventoryCell cell)
    {
        if (cell.Stack is not { } stack || !Accepts(stack))
            return;
        var count = Math.Min(Room, stack.GetAmount());
        if (count == stack.GetAmount())
            cell.Remove();
        else
            stack.ChangeAmount(-count);
        _fill.Amount += count;
        _manager.SoundManager.PlaySound(_pot.SoundPut);
        World.Providers.Analytics.SendResourceSpend(stack.Id, _pot.Id, count, AnalyticsSource, "", "");
        UpdateProgress();
    }

    private void TakeReward()
    {
        var prize = _pot.Reward.Preview(World)[0];
        if (!prize.IsInbox && World.References.InventoryStacks.GetValueOrDefault(prize.Id) is { } item
            && World.Player.Character.Inventories.StackAmountFreeSpace(item) < prize.Amount)
        {
            _manager.ShowBadAt("ui_notify_inventory_is_full", _takeButton);
            return;
        }

        _fill.Amount = 0;
        World.Providers.Analytics.SendResourceGained(_pot.Reward.Award(World.Player, World), AnalyticsSource, _pot.Id);
        _manager.SoundManager.PlaySound(_pot.SoundAccept);
        UpdateProgress();
    }

    private void UpdateProgress()
    {
        _progressBar.Value = (float)(_fill.Amount / _fill.Maximum);
        _progressAmount.SetLocalizedText("ui_slash_counter".ToLocalized((int)_fill.Amount, (int)_fill.Maximum));
        _takeButton.SetBlocked(Room > 0 ? "ui_pot_not_full".ToLocalized() : null);
        for (var i = 0; i < _potStates.Length; i++)
            _potStates[i].SetActive(_fill.Amount * _potStates.Length >= (i + 1) * _fill.Maximum);
    }
}
