/*
 * Draws one piece of the gear in a defence slot. Show picks the inventory cell by the authored tag
 * and redraws at each inventory change until Hide. Init comes first: it keeps the manager that
 * tooltips need and passes the button's clicks on as OnClick.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>A piece of a defender's gear, and how worn it is.</summary>
public sealed class DefenceOverviewUiCellController : ControllerBase, ITooltipInfoProvider
{
    [Authored] private Image _icon;
    [Authored] private SceneObject _bgActive;
    [Authored] private SceneObject _bgInactive;
    [Authored] private Image _durability;
    [Authored] private SceneObject _durabilityRoot;
    [Authored] private Button _button;

    /// <summary>Of the cell that it shows.</summary>
    [Authored] private string _tag = "";

    private GameManager _manager = null!;
    /// <summary>
    /// The cell is kept rather than its stack, so each redraw and tooltip reads what lies in it
    /// now. It is null while hidden.
    /// </summary>
    private IInventoryCell? _cell;

    public event Action? OnClick;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_button, nameof(Button.Clicked), () => OnClick?.Invoke());
    }

    public void Show(DefenceSlot slot)
    {
        // Only the first inventory part is searched, and the first cell with the tag is taken. If
        // none has it, the result is null and is drawn like an empty cell.
        _cell = slot.EquipInventories.InventoryParts[0].Cells.FirstOrDefault(cell => cell.CheckTag(_tag));
        ListenWhileShown(slot.EquipInventories, nameof(IInventories.InventoryChanged), (IInventories _) => UpdateVisual());
        UpdateVisual();
    }

    public void Hide()
    {
        EndListeningWhileShown();
        _cell = null;
    }

    public ITooltipModel? GetTooltipModel() => _cell?.Stack is { } stack ? TooltipModel.BuildFromStack(stack, _manager.RunningWorld) : null;

    private void UpdateVisual()
    {
        var stack = _cell?.Stack;
        _bgActive.SetActive(stack is not null);
        _bgInactive.SetActive(stack is null);
        _icon.SetSprite(stack?.GetDescription().Sprite);
        _durabilityRoot.SetActive(stack is not null);
        if (stack is DurabilityInventoryStack worn)
            _durability.FillAmount = (float)worn.NormalizedDurability;
    }
}
