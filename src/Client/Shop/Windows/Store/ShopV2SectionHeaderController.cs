using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>The name of a section, on a plain or a special strip. The card of a pack can have the strip of its section.</summary>
public sealed class ShopV2SectionHeaderController : ControllerBase
{
    [Authored] private SceneObject _defaultBg;
    [Authored] private SceneObject _specialBg;
    [Authored] private Text? _headerText;
    [Authored] private Image? _icon;

    public void Setup(ShopV2SectionDescription section)
    {
        ShowStrip(section);
        _headerText?.SetTerm(section.HeaderText);
        _headerText?.Color = Stage.Ui.Theme.Color(section.HeaderType == ShopV2SectionHeaderType.Special ? "accent" : "muted");
        _icon?.ShowSprite(section.HeaderIcon);
    }

    /// <summary>Shows only the strip.</summary>
    public void Setup(GameManager manager, ShopV2PackModel pack)
    {
        if (manager.RunningWorld.References.ShopV2Sections.TryGetValue(pack.Description.Slot.SectionId, out var section))
            ShowStrip(section);
    }

    private void ShowStrip(ShopV2SectionDescription section)
    {
        _defaultBg.SetActive(section.HeaderType == ShopV2SectionHeaderType.Default);
        _specialBg.SetActive(section.HeaderType == ShopV2SectionHeaderType.Special);
    }
}
