/*
 * Sets the title, description and background of a pet offer each time its host shows a pack. The
 * background follows the element of the first visible item, unless the pack names its own.
 */
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>The title and the words of an offer of pets, on the ground of their element.</summary>
public sealed class ShopV2MurvelOfferPackView : ShopV2PackPart
{
    [Authored] private Text _titleText;
    [Authored] private Text _descriptionText;
    [Authored] private Image _background;

    protected override void Show(ShopV2PackModel pack)
    {
        var element = pack.GetPotentialItems().Find(static item => item.IsVisible)?.GetElement();
        var grounds = Manager.RunningWorld.References.PetsCommonViews.MurvelOfferPackView;
        _titleText.SetTerm(pack.Description.Name);
        _descriptionText.ShowTerm(pack.Description.DialogDescription);
        // With no visible item, or one without an element, there is no ground to fall back on.
        _background.SetSprite(pack.Description.Background.Or(element is null ? null : grounds.GetBackgroundImagePath(element)));
    }
}
