/*
 * Puts a portrait together from an icon and two tinted layers. Setup switches the skin and hair
 * layers together, then Paint gives each its sprite and the colour that the player's customization
 * picks by index from the authored lists.
 */
using Murvel.Client.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A portrait whose skin and hair take the player's colours.</summary>
public sealed class CustomizableImageController : ControllerBase
{
    [Authored] private Image _skinColorLayer;
    [Authored] private Image _hairColorLayer;
    [Authored] private Image _backgroundLayer;
    [Authored] private List<Color> _skinColors = [];
    [Authored] private List<Color> _hairColors = [];

    /// <summary>Without both layers only the icon is shown.</summary>
    public void Setup(GameManager manager, string icon, string? hairLayer, string? skinLayer)
    {
        _backgroundLayer.Sprite = Stage.Assets.GetSprite(icon);
        var hasLayers = !string.IsNullOrEmpty(hairLayer) && !string.IsNullOrEmpty(skinLayer);
        _skinColorLayer.Enabled = _hairColorLayer.Enabled = hasLayers;
        if (!hasLayers || manager.Player?.Character.Customization is not { } look)
            return;
        Paint(_skinColorLayer, skinLayer, _skinColors, look.SkinColor);
        Paint(_hairColorLayer, hairLayer, _hairColors, look.HairColor);
    }

    /// <summary>
    /// An index outside the list falls back to white instead of throwing: with three colours, 0 to
    /// 2 pick one, while -1 and 3 give white.
    /// </summary>
    private void Paint(Image layer, string? sprite, List<Color> colors, int index) =>
        (layer.Sprite, layer.Color) = (Stage.Assets.GetSprite(sprite), index >= 0 && index < colors.Count ? colors[index] : Color.White);
}
