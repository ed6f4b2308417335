namespace Murvel.Client.Ui.Invasions;

/// <summary>A worker that has come through a raid.</summary>
public sealed class InvasionPetCell : ControllerBase, IInstantiableUiElement
{
    [Authored] private Image _icon;

    public void Setup(PetModel pet) => _icon.ShowSprite(pet.SkinDescription?.GetIcon(pet.CharacterModel.Customization.IsShiny));
}
