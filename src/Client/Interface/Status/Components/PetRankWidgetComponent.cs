/*
 * Turns an owned pet, a preset or a codex record into stars and hides their root when there is no
 * pet. The tooltip is the same for all of them, so Attach sets it once.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>A pet's rank as stars.</summary>
public sealed class PetRankWidgetComponent(
    SceneObject starsRoot, MurvelRankStarsViewController stars, TooltipProviderController? tooltip, bool fromRankUp) : StatusWidgetComponent
{
    public override void OnSetPetModelOrNull(PetModel? pet)
    {
        starsRoot.SetActive(pet is not null);
        stars.SetRank(pet?.CharacterModel);
    }

    public override void OnPetRankChanged(PetModel? pet) => OnSetPetModelOrNull(pet);

    public override void OnSetPetPreset(PetPresetSetupContext context)
    {
        starsRoot.SetActive(true);
        // The player's battle pass level matters only for worker and codex purchases; other
        // presets give their own rank.
        stars.SetRank(context.GetLevelAndRank(World.Player.BattlepassLevel).Rank);
    }

    public override void OnSetCodexPet(PetCodexRecordDescription codexPet)
    {
        starsRoot.SetActive(true);
        // fromRankUp affects codex records only; owned pets and presets go through SetRank either
        // way.
        if (fromRankUp)
            stars.SetFromRankUp(codexPet);
        else
            stars.SetRank(codexPet);
    }

    internal override void Attach(StatusWidget widget)
    {
        base.Attach(widget);
        tooltip?.Setup(() => TooltipModel.BuildFromTermText("ui_tooltip_mur_rank_name", "ui_tooltip_mur_rank_desc", World));
    }
}
