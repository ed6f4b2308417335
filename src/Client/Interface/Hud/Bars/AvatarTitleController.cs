/*
 * Shows a creature's title and colours it by rarity. UpdateView gets the text from
 * AvatarTitleHelper, hides the whole object if there is none, and otherwise looks up the authored
 * RarityView that matches the creature's rarity. A new Rarity value needs an entry in that array.
 */
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Interface;

/// <summary>The title above an enemy's name, in the colours of its rarity.</summary>
public sealed class AvatarTitleController : ControllerBase
{
    [Authored] private Text _titleLabel;

    /// <summary>The marks on both sides of the title.</summary>
    [Authored] private Image[] _arrows;

    /// <summary>Marks a shiny creature.</summary>
    [Authored] private Image _enableStarIcon;
    [Authored] private Image _glowBig;
    [Authored] private Image _glowSmall;
    [Authored] private RarityView[] _rarities;

    public void UpdateView(CharacterModel character)
    {
        var title = AvatarTitleHelper.GetLocalizedTitle(character);
        // The object is switched on as well as off here, since the same controller serves one
        // creature after another.
        Owner.SetActive(title.Length > 0);
        if (title.Length == 0)
            return;
        _titleLabel.SetLocalizedText(title);
        if (Find(character.AvatarView.Rarity) is not { } look)
        {
            // The text is already set by now, so a rarity without an entry still shows its title,
            // in the colours that were there before.
            Stage.Log.Error($"Avatar rarity {character.AvatarView.Rarity} is not supported", this);
            return;
        }
        _enableStarIcon.Owner.SetActive(character.Customization.IsShiny);
        _titleLabel.Color = look.TextColor;
        _enableStarIcon.Color = look.DecorColor;
        foreach (var arrow in _arrows)
            arrow.Color = look.DecorColor;
        (_glowBig.Color, _glowSmall.Color) = (look.GlowBig, look.GlowSmall);
    }

    /// <summary>
    /// Gives the first match, or null if the array has none.
    /// </summary>
    private RarityView? Find(Rarity rarity) => Array.Find(_rarities, look => look.Rarity == rarity);

    [Authored]
    public sealed class RarityView
    {
        public Rarity Rarity { get; set; }

        public Color GlowBig { get; set; }

        public Color GlowSmall { get; set; }

        public Color TextColor { get; set; }

        public Color DecorColor { get; set; }
    }
}
