/*
 * Adds a details panel and a portrait to the single pack card, both taken from the tooltip of the
 * first visible item. Setup fills and shows the panel, and Hide and Dispose pass on to it before
 * the card's own.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>The card of one pet, with all that there is to know of it.</summary>
public sealed class ShopV2MurvelPackController : ShopV2SinglePackController
{
    /// <summary>Canvas units, past the card's edge.</summary>
    private const float PortraitGap = 26;

    [Authored] private PetDetailsPanelController _petPanel;

    /// <summary>It stands beside the card, where the section has room for it.</summary>
    [Authored] private Image _portrait;

    public override ShopV2PackType Type => ShopV2PackType.Murvel;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _petPanel.Init(manager);
    }

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        // Anything but a pet preset leaves the card as the inherited Setup made it.
        if (pack.GetPotentialItems().FirstOrDefault(static item => item.IsVisible)?.GetTooltip() is not PetPresetTooltipModel pet)
            return;
        // Shiny and premium pets ask for the same variant of the icon.
        _portrait.SetSprite(pet.Preset.PetSkin.GetIcon(pet.Preset.Shiny >= 1 || pet.Preset.IsPremium));
        // The side where a line of text ends: 1 is the right edge, 0 the left.
        var (place, end) = ((Rect)_portrait.Transform, Stage.Ui.RightToLeft ? 0 : 1);
        place.AnchorMin = place.AnchorMax = new Vector2(end, 0.5f);
        place.Pivot = new Vector2(1 - end, 0.5f);
        // Left to right, the anchor is at 1, the pivot at 0 and the offset +26, so the portrait
        // starts 26 units past the right edge. Right to left, these become 0, 1 and -26, which
        // mirrors it.
        place.AnchoredPosition = new Vector2((2 * end - 1) * PortraitGap, 0);
        _petPanel.SetPet(pet);
        _petPanel.Show();
    }

    public override void Hide()
    {
        _petPanel.Hide();
        base.Hide();
    }

    public override void Dispose()
    {
        _petPanel.Dispose();
        base.Dispose();
    }
}
