using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The badge that tells how well a pet was born.</summary>
public sealed class PetRatingController : ControllerBase
{
    [Authored] private Image _icon;

    /// <summary>Null hides it.</summary>
    public void Setup(PetRatingDescription? rating)
    {
        Owner.SetActive(rating is not null);
        _icon.SetSprite(rating?.Icon);
    }

    /// <param name="width">Canvas units.</param>
    public void SetWidth(float width)
    {
        if (Transform is Rect rect)
            rect.SizeDelta = rect.SizeDelta with { X = width };
    }
}
