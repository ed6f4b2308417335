/*
 * Draws one cell of loot and passes clicks on with that cell. The owner calls SetStack whenever
 * the contents may have changed; with no stack the root is hidden and the old picture stays
 * beneath it until the next stack overwrites it.
 */
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>One item of the quick loot bar.</summary>
public sealed class QuickLootCellController : HudPart
{
    [Authored] private SceneObject _root;
    [Authored] private Button _button;
    [Authored] private Image _icon;
    [Authored] private Text _countLabel;
    [Authored] private CellRarityController _rarity;

    private IInventoryCell? _cell;

    public event Action<IInventoryCell>? OnClick;

    public void SetInteractable(bool interactable) => _button.Interactable = interactable;

    public void SetStack(IInventoryCell? cell)
    {
        // Kept even when its stack is empty, so whoever handles OnClick must check the stack
        // again.
        _cell = cell;
        _root.SetActive(cell?.Stack is not null);
        if (cell?.Stack is not { } stack)
            return;
        _icon.Sprite = SpriteOf(stack.GetDescription().Sprite);
        _rarity.Setup(stack.GetDescription().GetRarity(Player.BattlepassLevel));
        // A single item shows no number; from two on the amount appears.
        _countLabel.Value = stack.GetAmount() > 1 ? stack.GetAmount().ToStringLookup() : "";
    }

    protected override void OnInit()
    {
        Listen(_button, nameof(Button.Clicked), Click);
        // Starts hidden, until the owner gives it a cell.
        SetStack(null);
    }

    private void Click()
    {
        if (_cell is not null)
            OnClick?.Invoke(_cell);
    }
}
