/*
 * Switches the segment's fill on or off and pops it if asked; a segment that is off ignores the
 * request to animate.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>One segment of the bar of a mystery pack.</summary>
public sealed class ShopV2MysteryBoxPackProgressBarItemController : ControllerBase, IInstantiableUiElement
{
    [Authored] private UiAnimator _fill;

    public void SetState(bool isActive, bool animate)
    {
        _fill.Owner.SetActive(isActive);
        if (isActive && animate)
            _fill.Play("pop");
    }
}
