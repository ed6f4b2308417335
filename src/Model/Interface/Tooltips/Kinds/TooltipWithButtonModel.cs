namespace Murvel.Model.Interface;

/// <summary>A text with a button; all texts are terms.</summary>
public sealed record TooltipWithButtonModel(
    string HeaderId, string TextId, string ButtonTextId, bool UseGreenButton, Action? OnButtonClick)
    : ITooltipModel
{
    public string Type => "tooltip_with_button";
}
