namespace Murvel.Client.Ui.Incubation;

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
