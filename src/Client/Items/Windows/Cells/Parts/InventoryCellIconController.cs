/*
 * Chooses a cell's sprite and tint from its stack: the placeholder at 16% opacity without one, the
 * item at half opacity if it is invalid here or broken, and otherwise untinted.
 */
using Murvel.Client.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>The picture of a cell's item; in an empty cell, a faint one of what belongs there.</summary>
public sealed class InventoryCellIconController : ControllerBase
{
    [Authored] private Image _icon;
    [Authored] private Image? _secondIcon;
    [Authored] private Color _emptyCellSpriteColor = new(1, 1, 1, 0.16f);
    [Authored] private Color _iconDisabledByTagColor = new(1, 1, 1, 0.5f);

    public void UpdateVisual(IInventoryStack? stack, bool isValid, string? emptyCellSprite)
    {
        var item = stack?.GetDescription();
        _icon.SetSprite(item is null ? emptyCellSprite : item.Sprite);
        // The null arm comes first, so an empty cell stays faint whatever isValid says, and
        // IsBroken is asked only about a real stack.
        _icon.Color = stack switch
        {
            null => _emptyCellSpriteColor,
            _ when !isValid || TooltipModel.IsBroken(stack) => _iconDisabledByTagColor,
            _ => Color.White,
        };
        _secondIcon?.SetSprite(item?.SecondSprite);
    }
}
