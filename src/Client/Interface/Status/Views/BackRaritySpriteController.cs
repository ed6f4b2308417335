using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Interface;

/// <summary>Gives the picture beside it the colour of a rarity; it keeps its alpha.</summary>
public sealed class BackRaritySpriteController : ControllerBase
{
    [Authored] private Image _image;

    public void Setup(Rarity rarity)
    {
        _image.Enabled = rarity is >= Rarity.Common and <= Rarity.Mythic;
        _image.SetColorWithSaveAlpha(ItemColors.Of(rarity, Stage));
    }
}
