using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Base of the tooltips that are a picture, a title and a text.</summary>
public abstract class CardTooltipView<TModel> : TooltipView<TModel> where TModel : ITooltipModel
{
    [Authored] private Image _icon;
    [Authored] private Text _title;
    [Authored] private Text _description;

    /// <summary>The texts are ready ones.</summary>
    protected void ShowCard(string? icon, string title, string description)
    {
        _icon.ShowSprite(icon);
        _title.SetLocalizedText(title);
        _description.SetLocalizedText(description);
    }
}
