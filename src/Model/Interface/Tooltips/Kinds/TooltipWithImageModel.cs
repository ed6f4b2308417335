namespace Murvel.Model.Interface;

/// <summary>A text with a picture; the texts are terms.</summary>
public sealed record TooltipWithImageModel(string HeaderId, string TextId, string SpriteId) : ITooltipModel
{
    public string Type => "tooltip_with_image";
}
