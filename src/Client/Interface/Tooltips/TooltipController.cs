/*
 * Sets the caption and tier of an item tooltip, after the base class has filled the rows; an empty
 * caption hides its label.
 */
using Murvel.Model.Interface;

namespace Murvel.Client.Interface;

/// <summary>The general tooltip: a caption over rows.</summary>
public sealed class TooltipController : ItemTooltipView
{
    protected override void Build(TooltipModel model, bool dontCapsHeader)
    {
        _caption.SetLocalizedText(dontCapsHeader ? model.Caption : model.Caption.ToUpperInvariant());
        _caption.Owner.SetActive(model.Caption.Length > 0);
        _tierText.SetLocalizedText(model.Tier);
    }
}
