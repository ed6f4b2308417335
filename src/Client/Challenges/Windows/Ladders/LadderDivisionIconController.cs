/*
 * Draws a division as two sprites, shield and number, and shows at most one of three promotion
 * marks. SetupView and SetPromotion are independent, so a caller that changes both has to call
 * both.
 */
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Challenges;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Challenges;

/// <summary>The shield of a division, with a mark of where its holder is heading. Its template is <c>ladders/Division</c>.</summary>
public sealed class LadderDivisionIconController : ControllerBase
{
    [Authored] private Image _divisionImage;
    [Authored] private Image _divisionNumberImage;
    [Authored] private SceneObject _promotionNone;
    [Authored] private SceneObject _promotionUp;
    [Authored] private SceneObject _promotionDown;

    /// <summary>
    /// Read only in SetupView; a change shows after the next call of it.
    /// </summary>
    public bool UseSmallIcons { get; set; }

    public void SetupView(LadderModel model) => SetupView(model.DivisionViewDescription);

    /// <summary>
    /// Without a division both images get null for a sprite.
    /// </summary>
    public void SetupView(LadderDivisionViewDescription? division)
    {
        _divisionImage.SetSprite(UseSmallIcons ? division?.DivisionSpriteSmallId : division?.DivisionSpriteId);
        _divisionNumberImage.SetSprite(UseSmallIcons ? division?.DivisionNumberSpriteSmallId : division?.DivisionNumberSpriteId);
    }

    /// <summary>
    /// When disabled, all three marks are hidden, even the one for None; when enabled, Up shows
    /// only the up mark.
    /// </summary>
    public void SetPromotion(bool isEnabled, LadderPromotionType promotionType)
    {
        _promotionNone.SetActive(isEnabled && promotionType == LadderPromotionType.None);
        _promotionUp.SetActive(isEnabled && promotionType == LadderPromotionType.Up);
        _promotionDown.SetActive(isEnabled && promotionType == LadderPromotionType.Down);
    }
}
