namespace Murvel.Client.Ui.Status.Views;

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
