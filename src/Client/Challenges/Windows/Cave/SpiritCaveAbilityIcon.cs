/*
 * Draws an ability's icon and tints its glow for a given level, as both may change with the level.
 */
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Challenges;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Challenges;

/// <summary>An ability's picture, in a glow that tells its rarity.</summary>
public sealed class SpiritCaveAbilityIcon : ControllerBase
{
    [Authored] private Image _icon;
    [Authored] private Image _glow;
    [Authored] private UiAnimator _animation;

    /// <summary>By rarity, from common to epic.</summary>
    [Authored] private Color[] _glowColors;

    public void Setup(SpiritCaveAbilityDescription description, int level, bool playAnimation = false)
    {
        if (playAnimation)
            _animation.Play("pop");
        _icon.ShowSprite(description.GetIcon(level));
        // Rarities count from 1 and the array from 0, so rarity 1 takes entry 0. A rarity without
        // an entry gets the default colour instead of throwing.
        _glow.Color = _glowColors.ElementAtOrDefault((int)description.GetRarity(level) - 1);
    }

    /// <summary>
    /// Switches the glow's whole object and leaves its colour as Setup made it.
    /// </summary>
    public void SetGlowActive(bool isActive) => _glow.Owner.SetActive(isActive);
}
