using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>One property of a building, and what it will become.</summary>
public sealed class BonusDescriptionItemController : ControllerBase, IInstantiableUiElement
{
    [Authored] private Image _icon;
    [Authored] private Text _name;
    [Authored] private Text _value;
    [Authored] private Text _nextValue;

    public void Setup(TooltipProperty property, TooltipProperty? prevProperty, bool isUpgrade)
    {
        var crop = property as FieldStatTooltipProperty;
        var isCompared = isUpgrade && (crop is null || prevProperty is not null);
        var value = BonusDescriptionsListController.TextOf(property);
        _icon.ShowSprite(property.Icon);
        _name.SetLocalizedText(crop?.StatDiffFormatValue.ToLocalized() ?? property.GetDisplayName());
        _value.SetLocalizedText(!isCompared ? value : prevProperty is null ? "0" : BonusDescriptionsListController.TextOf(prevProperty));
        _nextValue.ShowText(isCompared ? $"→ {value}" : null);
    }
}
