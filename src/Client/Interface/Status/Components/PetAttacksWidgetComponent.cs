/*
 * Lists an avatar's viewable attacks, one row each, with damage worked out from strength. A pet
 * supplies its strength at once, so its rows are filled straight away. A preset has to wait:
 * OnSetPetPreset only stores it, and OnSetPetStats fills the rows when the stats arrive.
 */
using System.Numerics;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>A pet's attacks with their damage; one tooltip explains them all.</summary>
public sealed class PetAttacksWidgetComponent(InstantiableUiList<TooltipPropertyViewController> items, SceneObject? selectionFrame)
    : StatusWidgetComponent
{
    /// <summary>
    /// Not null only while a preset is shown; it tells OnSetPetStats whether the stats are its to
    /// draw.
    /// </summary>
    private PetPresetDescription? _preset;

    public override void OnSetPetModelOrNull(PetModel? pet)
    {
        // Cleared even for a null pet, so that stats arriving later don't draw the attacks of an
        // earlier preset.
        _preset = null;
        if (pet is not null)
            SetAttacks(pet.AvatarDescription, pet.CharacterModel.Stats.Strength.Amount, pet);
    }

    public override void OnSetPetPreset(PetPresetSetupContext context) => _preset = context.Preset;

    public override void OnSetPetStats(MinMaxStatsModel? stats)
    {
        // Uses the lowest strength of the range. With no pet there is no character for the formula
        // and no highlight for gear.
        if (_preset is not null && stats is not null)
            SetAttacks(_preset.PetSkin.AvatarDescription, stats.Min.Strength.Amount, null);
    }

    public override void Dispose() => items.Dispose();

    private static string Describe(AttackDescription attack, AttackViewDescription view)
    {
        var description = view.Description.Length > 0 ? view.Description.ToLocalized() : "";
        string[] lines = [view.Name.ToLocalized(), description, DescribeEffect(attack.Weapon.Stats)];
        // Empty lines are dropped, so an attack without description or effect shows its name
        // alone.
        return string.Join('\n', lines.Where(static line => line.Length > 0));
    }

    /// <summary>
    /// The first match wins: an attack that both burns and slows is described by its burn only.
    /// </summary>
    private static string DescribeEffect(WeaponStatsDescription stats) => stats switch
    {
        { BurnDotTime: > 0 } =>
            "ui_tooltip_tooltip_mur_attacks_effect_burn_dot".ToLocalized(stats.DotModifierFromDamage, stats.BurnDotTime),
        { PoisonDotTime: > 0 } =>
            "ui_tooltip_tooltip_mur_attacks_effect_poison_dot".ToLocalized(stats.DotModifierFromDamage, stats.PoisonDotTime),
        { SlowTime: > 0 } => "ui_tooltip_tooltip_mur_attacks_effect_slow".ToLocalized(stats.SlowModifier, stats.SlowTime),
        { DefReduceTime: > 0 } => "ui_tooltip_tooltip_mur_attacks_effect_def_reduce".ToLocalized(stats.DefModifier, stats.DefReduceTime),
        { DmgReduceTime: > 0 } => "ui_tooltip_tooltip_mur_attacks_effect_dmg_reduce".ToLocalized(stats.DmgModifier, stats.DmgReduceTime),
        { StunTime: > 0 } => "ui_tooltip_tooltip_mur_attacks_effect_stun".ToLocalized(stats.StunTime),
        _ => "",
    };

    private void SetAttacks(AvatarDescription avatar, int strength, PetModel? pet)
    {
        var tooltip = new SimpleTooltipModel("ui_tooltip_murvel_attacks".ToLocalized());
        var gear = World.Player.Character.EquipCells;
        // Damage is coloured as improved only for the current companion, and only if the player's
        // gear adds a flat bonus or a multiplier.
        var isHelped =
            pet is { IsCurrentPet: true } && (gear.GetFacePetDamageFlatModifier() > 0 || gear.GetWeaponPetDamageMultiplier() > 0);
        items.Fill(avatar.ViewableAttacks, (row, attack) =>
        {
            var damage = BattleSystemFormulas.CalculatePetAttackDamageForView(pet?.CharacterModel, attack, strength, World);
            var color = attack.Weapon.Element?.Color ?? Vector4.One;
            row.SetSelectionFrameOverride(selectionFrame);
            row.SetLocalizedDescription(damage.ToStringLookup(), isHelped ? StatusWidgetBuiltinColors.PetAttacksGoodColor : Color.White);
            row.SetIcon(attack.View?.Icon, color.AsColor());
            row.SetTooltipModel(tooltip);
            // An attack without a view still gets its row and damage, but adds nothing to the
            // shared tooltip.
            if (attack.View is { } view)
                tooltip.AddContext(new(Describe(attack, view), view.Icon, color));
        });
    }
}
