/*
 * Passes the model's picture with its localized header and text to the shared card, which displays
 * them.
 */
using Murvel.Model.Interface;

namespace Murvel.Client.Interface;

/// <summary>A text with a picture.</summary>
public sealed class TooltipWithImageController : CardTooltipView<TooltipWithImageModel>
{
    protected override void Build(TooltipWithImageModel model) =>
        ShowCard(model.SpriteId, model.HeaderId.ToLocalized(), model.TextId.ToLocalized());
}
