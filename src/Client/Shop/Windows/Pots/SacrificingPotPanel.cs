/*
 * Runs one pot from filling to reward. Show creates an EventPot for the description and listens to
 * the backpack's drags and double clicks; both end in Put, which hands the cell to the pot. The
 * display isn't changed there but in UpdateProgress, which follows the amount of the pot's
 * resource. Hide releases the listeners and the drag handler. Init must come first, then Show and
 * Hide in turn.
 */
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
    [Authored] private Text _header;
    [Authored] private Text _description;
    [Authored] private Rect _potDrop;
    [Authored] private SceneObject _potHighlight;
    [Authored] private SceneObject _bgComplete;
    [Authored] private SceneObject _bgIncomplete;

    /// <summary>They appear one by one as it fills.</summary>
    [Authored] private SceneObject[] _potStates = [];
    [Authored] private SceneObject _acceptedRoot;
    [Authored] private TooltipItemCell _acceptedTemplate;
    [Authored] private CanvasGroup _result;
    [Authored] private TooltipItemCell _resultItem;
    [Authored] private ProgressBar _progressBar;
    [Authored] private Text _progressAmount;
    [Authored] private Button _takeButton;

    private GameManager _manager = null!;
    private InstantiableUiList<TooltipItemCell> _accepted = null!;
    private InventoryDragDropHandler? _dragDropHandler;
    private PotDescription _pot = null!;
    private EventPot _filling = null!;
    /// <summary>
    /// The end of a drag reports only the cell, so the last position of the pointer is kept from
    /// the OnDrag events.
    /// </summary>
    private Vector2 _pointer;

    public string SacrificingPotPanelId { get; set; } = "";

    private World World => _manager.RunningWorld;

    /// <summary>
    /// Needs a Show before it, since that creates the pot which is asked.
    /// </summary>
    public bool Accepts(IInventoryStack? stack) => _filling.Accepts(stack);

    public void Init(GameManager manager)
    {
        _manager = manager;
        _accepted = new(_acceptedTemplate, _acceptedRoot, manager);
        _resultItem.Init(manager);
        Listen(_takeButton, nameof(Button.Clicked), TakeReward);
        // Panels start hidden, which is also how the dialog tells the shown one from the rest.
        Hide();
    }

    /// <summary>
    /// Call Hide before showing another pot: the listeners and the drag handler of this one are
    /// released only there.
    /// </summary>
    public void Show(PotDescription pot)
    {
        (_pot, _filling) = (pot, new EventPot(pot, World));
        Owner.SetActive(true);
        var cells = _manager.UiManager.InventoryViewModel;
        // The pot lights up at the start of a drag only if it would take the dragged stack.
        ListenWhileShown(cells, nameof(cells.OnDragBegin), (IInventoryCell cell) => _potHighlight.SetActive(_filling.Accepts(cell.Stack)));
        ListenWhileShown(cells, nameof(cells.OnDrag), (PointerEvent pointer) => { _pointer = pointer.Position; });
        ListenWhileShown(cells, nameof(cells.OnDragEnd), OnDragEnd);
        ListenWhileShown(cells, nameof(cells.OnDoubleClick), Put);
        // Jam that is sent from the backpack fills it, too.
        ListenWhileShown(_filling.Fill, nameof(Resource.AmountChanged), (Resource _, double _, double _) => UpdateProgress());
        // Double clicks are switched off in the handler because they are listened to above and
        // mean putting the stack into the pot.
        _dragDropHandler = new InventoryDragDropHandler(_manager, null, useDoubleClick: false);
        _potHighlight.SetActive(false);
        _header.SetTerm(pot.Header);
        _description.SetTerm(pot.Description);
        _accepted.Fill(pot.Items, (cell, id) => ShowAccepted(cell, World.References.InventoryStacks[id]));
        // Only the first entry of the reward's preview is shown, so a pot's reward must preview at
        // least one.
        _resultItem.Show(pot.Reward.Preview(World)[0]);
        // The listener reports later changes only; what is already in the pot has to be drawn
        // here.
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

    private void OnDragEnd(IInventoryCell cell)
    {
        // Goes out wherever the drag ends, even when the stack misses the pot.
        _potHighlight.SetActive(false);
        if (_potDrop.Contains(_pointer))
            Put(cell);
    }

    private void Put(IInventoryCell cell)
    {
        // A stack that the pot refuses makes no sound. The bar needs no call here, as a changed
        // amount raises AmountChanged.
        if (_filling.Put(cell))
            _manager.SoundManager.PlaySound(_pot.SoundPut);
    }

    private void TakeReward()
    {
        // The pot itself decides whether the reward can be handed over; a refusal is shown as a
        // full backpack, at the button.
        if (!_filling.TakeReward())
        {
            _manager.ShowBadAt("ui_notify_inventory_is_full", _takeButton);
            return;
        }

        _manager.SoundManager.PlaySound(_pot.SoundAccept);
    }

    private void UpdateProgress()
    {
        var fill = _filling.Fill;
        _progressBar.Value = (float)(fill.Amount / fill.Maximum);
        _progressAmount.SetLocalizedText("ui_slash_counter".ToLocalized((int)fill.Amount, (int)fill.Maximum));
        // Fullness goes by the room left and not by the rounded numbers of the label.
        var isFull = _filling.Room <= 0;
        _bgComplete.SetActive(isFull);
        _bgIncomplete.SetActive(!isFull);
        _result.Alpha = isFull ? 1 : 0.5f;
        // While the pot isn't full the button is blocked and carries the reason as its text.
        _takeButton.SetBlocked(isFull ? null : "ui_pot_not_full".ToLocalized());
        // State i appears at the share (i + 1) / length of the maximum, multiplied out to avoid a
        // division. With four states and 50 of 100, the left side is 200: the first two need 100
        // and 200 and show, the third needs 300 and doesn't.
        for (var i = 0; i < _potStates.Length; i++)
            _potStates[i].SetActive(fill.Amount * _potStates.Length >= (i + 1) * fill.Maximum);
    }
}
