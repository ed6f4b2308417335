/*
 * Shows one preset as a toggle with a name and an element icon, and hands that preset to listeners
 * when the toggle goes on. Init fills the view and starts listening, and Dispose ends that.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Characters;

/// <summary>One of several murvels to choose from.</summary>
public sealed class CustomizationPetToggle : ControllerBase
{
    [Authored] private Toggle _toggle;
    [Authored] private Image _element;
    [Authored] private Text _name;

    private PetPresetDescription _petPresetDescription = null!;

    /// <summary>It was chosen.</summary>
    public event Action<PetPresetDescription>? OnToggled;

    public void Init(PetPresetDescription petPresetDescription)
    {
        // Kept before listening starts, so that OnChanged has a preset to pass on.
        _petPresetDescription = petPresetDescription;
        var skin = petPresetDescription.PetSkin;
        _name.Term = skin.GetAvatarView().Name;
        _element.Sprite = Stage.Assets.GetSprite(skin.AvatarDescription.Element?.Icon);
        Listen(_toggle, nameof(Toggle.Changed), OnChanged);
    }

    public void Dispose() => EndListening();

    private void OnChanged(bool isOn)
    {
        // Going off raises nothing, so listeners hear only of the preset that was chosen.
        if (isOn)
            OnToggled?.Invoke(_petPresetDescription);
    }
}
