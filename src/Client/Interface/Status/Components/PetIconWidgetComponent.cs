/*
 * Reduces a pet, a preset or a codex record to a skin and a shiny flag, from which SetIcon picks
 * the one sprite to show.
 */
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A pet's portrait.</summary>
public sealed class PetIconWidgetComponent(Image icon, bool fromTooltip, bool ignoreShiny) : StatusWidgetComponent
{
    /// <summary>
    /// Premium pets use the shiny portrait too. A null pet gives a null skin, so ShowSprite
    /// receives null.
    /// </summary>
    public override void OnSetPetModelOrNull(PetModel? pet) =>
        SetIcon(pet?.SkinDescription, pet?.CharacterModel.Customization is { IsShiny: true } or { IsPremium: true });

    public override void OnSetPetPreset(PetPresetSetupContext context) =>
        SetIcon(context.Preset.PetSkin, context.Preset is { Shiny: > 0 } or { IsPremium: true });

    /// <summary>
    /// One caught shiny of this skin is enough for the shiny portrait.
    /// </summary>
    public override void OnSetCodexPet(PetCodexRecordDescription codexPet) =>
        SetIcon(codexPet.PetSkin, World.Player.Pets.Pets.GetCaughtShinyAmount(codexPet.PetSkin) > 0);

    private void SetIcon(PetSkinDescription? skin, bool isShiny) =>
        icon.ShowSprite(fromTooltip ? skin?.GetTooltipIcon(isShiny && !ignoreShiny) : skin?.GetIcon(isShiny && !ignoreShiny));
}
