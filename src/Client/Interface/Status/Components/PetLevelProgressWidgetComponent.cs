/*
 * Shows a level against the cap of a rank, for an owned pet or for a preset. Both routes end in
 * UpdateView, which fills the labels and leaves _needsRankUp behind for BuildTooltip. Attach hands
 * BuildTooltip over as a callback, so the tooltip text depends on the flag's value at the time it
 * is called.
 */
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A pet's level, the highest that its rank allows, and its way to the next.</summary>
public sealed class PetLevelProgressWidgetComponent(
    Text levelLabel, Text maxLevelLabel, Image? progressBar, SceneObject? lockIcon, TooltipProviderController? tooltipInfo)
    : StatusWidgetComponent
{
    private bool _needsRankUp;

    public override void OnPetExpChanged(PetModel? pet)
    {
        // A null pet changes nothing: labels, lock and _needsRankUp keep their last values.
        if (pet is not null)
            UpdateView(pet.SkinDescription.Ranks, pet.Level, pet.Rank, pet.GetExpViewPercent(), pet.Rank >= pet.RankMax);
    }

    public override void OnPetRankChanged(PetModel? pet) => OnPetExpChanged(pet);

    public override void OnSetPetPreset(PetPresetSetupContext context)
    {
        var (preset, skin) = (context.Preset, context.Preset.PetSkin);
        var (level, rank) = context.FromShop ? context.GetLevelAndRank(World.Player.BattlepassLevel) : (preset.Level, preset.Rank);

        // A gift has no higher rank than the codex allows.
        var allowed = context.FromShop ? rank : Math.Min(rank, Codex.GetPetModel(skin).RankCapacity);
        level = PetsModel.ClampLvl(skin.AvatarDescription, level, rank);
        // The codex capacity can lie below the skin's first rank, hence the Max: with a first rank
        // of 1 and an allowed rank of 0, rank 1 is looked up.
        UpdateView(skin.Ranks, level, Math.Max(skin.Ranks.Min.Rank, allowed), 0, rank >= skin.Ranks.Max.Rank);
    }

    internal override void Attach(StatusWidget widget)
    {
        base.Attach(widget);
        tooltipInfo?.Setup(BuildTooltip);
    }

    private void UpdateView(AvatarRanksDescription ranks, int level, int rank, float progress, bool isMaxRank)
    {
        var capacity = ranks.GetRank(rank).LevelCapacity;
        levelLabel.SetNumber(level);
        maxLevelLabel.SetNumber(capacity);
        maxLevelLabel.SetAlpha(level < capacity ? 0.5f : 1);
        progressBar?.FillAmount = progress;
        lockIcon?.SetActive(level >= capacity);
        // At level 10 of 10 the lock shows at any rank, but the extra tooltip line appears only if
        // a higher rank exists.
        _needsRankUp = level >= capacity && !isMaxRank;
    }

    private TooltipModel BuildTooltip()
    {
        var text = "ui_tooltip_murvel_lvl_text".ToLocalized();
        return TooltipModel.BuildFromText(
            "ui_tooltip_murvel_lvl_header".ToLocalized(), World,
            _needsRankUp ? [text, "ui_tooltip_murvel_lvl_text_locked".ToLocalized()] : [text]);
    }
}
