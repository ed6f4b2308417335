/*
 * Fills the tooltip's single row and its hint from the model; the cast demands a
 * FoodSlotDebuffTooltipModel, and any other kind throws.
 */
using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Explains hunger or thirst, with a hint at what helps.</summary>
public sealed class FoodSlotDebuffTooltipController : AbstractTooltipController
{
    [Authored] private StatusBarTooltipItemController _item;
    [Authored] private Text _hint;

    protected override void OnBuildTooltip(ITooltipModel tooltip, bool dontCapsHeader)
    {
        var model = (FoodSlotDebuffTooltipModel)tooltip;
        _item.Setup(model.Item, showSeparator: true);
        _hint.Term = model.Hint;
    }
}
