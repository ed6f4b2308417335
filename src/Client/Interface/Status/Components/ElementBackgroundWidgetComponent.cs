/*
 * Takes the element and the shiny and premium flags from a pet, a preset or a codex entry, and
 * draws them all through SetBg. Codex entries count as neither shiny nor premium.
 */
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The art of an element behind a portrait.</summary>
public sealed class ElementBackgroundWidgetComponent(Image background, Image? backgroundShiny, SceneObject? layoutPremium)
    : StatusWidgetComponent
{
    public override void OnSetPetModelOrNull(PetModel? pet) => SetBg(
        pet?.AvatarDescription.Element, pet is { CharacterModel.Customization.IsShiny: true },
        pet is { CharacterModel.Customization.IsPremium: true });

    public override void OnSetPetPreset(PetPresetSetupContext context) =>
        SetBg(context.Preset.PetSkin.AvatarDescription.Element, context.Preset.Shiny > 0, context.Preset.IsPremium);

    public override void OnSetCodexPet(PetCodexRecordDescription codexPet) =>
        SetBg(codexPet.PetSkin.AvatarDescription.Element, isShiny: false, isPremium: false);

    private void SetBg(ElementDescription? element, bool isShiny, bool isPremium)
    {
        // Just one image gets the art: the shiny one for a shiny pet, else the plain one. If there
        // is no shiny image, the plain one serves shiny pets too.
        background.ShowSprite(isShiny && backgroundShiny is not null ? null : element?.BgImage);
        backgroundShiny?.ShowSprite(isShiny ? element?.BgImage : null);
        layoutPremium?.SetActive(isPremium);
    }
}
