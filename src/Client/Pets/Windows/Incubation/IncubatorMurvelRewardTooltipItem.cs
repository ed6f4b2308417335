using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Pets;

/// <summary>One that may hatch from an egg. Of a species that the player hasn't explored there is only the outline.</summary>
public sealed class IncubatorMurvelRewardTooltipItem : HudPart, IInstantiableUiElement
{
    [Authored] private Image _icon;
    [Authored] private CellRarityController _background;
    [Authored] private Color _incognitoTint;

    public void Setup(PetPresetDescription preset)
    {
        var skin = preset.PetSkin;
        var isExplored = Player.Codex.Pets.GetPetModel(skin).CheckExplored();
        _icon.SetSprite(skin.GetIcon(isShiny: false));
        _icon.Color = isExplored ? Color.White : _incognitoTint;
        _background.Setup(isExplored ? skin.GetAvatarView().Rarity : Rarity.Unknown);
    }
}
