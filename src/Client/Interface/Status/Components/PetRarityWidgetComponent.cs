/*
 * Passes rarity, shiny and premium to one view, from a character, a preset or a codex record.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Data;

namespace Murvel.Client.Interface;

/// <summary>A pet's rarity, as a frame or a label.</summary>
public sealed class PetRarityWidgetComponent(PetRarityView view) : StatusWidgetComponent
{
    /// <summary>
    /// Resets the view even when the pet isn't null. The real values come from OnSetCharacter,
    /// which must run later for them to stay visible.
    /// </summary>
    public override void OnSetPetModelOrNull(PetModel? pet) => view.Setup(Rarity.Unknown, isShiny: false, isPremium: false);

    public override void OnSetCharacter(CharacterModel character) =>
        view.Setup(character.AvatarView.Rarity, character.Customization.IsShiny, character.Customization.IsPremium);

    public override void OnSetPetPreset(PetPresetSetupContext context) =>
        view.Setup(context.Preset.PetSkin.GetAvatarView().Rarity, context.Preset.Shiny > 0, context.Preset.IsPremium);

    /// <summary>
    /// A codex record is never shown as premium.
    /// </summary>
    public override void OnSetCodexPet(PetCodexRecordDescription codexPet) => view.Setup(
        codexPet.PetSkin.GetAvatarView().Rarity, World.Player.Pets.Pets.GetCaughtShinyAmount(codexPet.PetSkin) > 0, isPremium: false);
}
