using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The badge that tells how well a pet was born.</summary>
public sealed class PetRatingController : ControllerBase
{
    [Authored] private Image _icon;

    public void SetActiveState(bool active) => Owner.SetActive(active);

    public void SetIcon(string? sprite) => _icon.SetSprite(sprite);

    /// <param name="width">Canvas units.</param>
    public void SetWidth(float width)
    {
        if (Transform is Rect rect)
            rect.SizeDelta = rect.SizeDelta with { X = width };
    }
}
