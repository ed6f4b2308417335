using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>The name of a section, on a plain or a special strip.</summary>
public sealed class ShopV2SectionHeaderController : ControllerBase
{
    [Authored] private SceneObject _defaultBg;
    [Authored] private SceneObject _specialBg;
    [Authored] private Text _headerText;
    [Authored] private Image _icon;

    public void Setup(ShopV2SectionDescription section)
    {
        var isSpecial = section.HeaderType == ShopV2SectionHeaderType.Special;
        _defaultBg.SetActive(section.HeaderType == ShopV2SectionHeaderType.Default);
        _specialBg.SetActive(isSpecial);
        _headerText.SetTerm(section.HeaderText);
        _headerText.Color = Stage.Ui.Theme.Color(isSpecial ? "accent" : "muted");
        _icon.ShowSprite(section.HeaderIcon);
    }
}
