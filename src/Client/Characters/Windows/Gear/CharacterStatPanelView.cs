/*
 * Maps the name of a stat to its amount and its tooltip for one character. Nothing is stored, so
 * each call of GetAmount works from the present state of the character and the world, and the
 * panel has to ask again after a change. The name is matched as plain text, and GetAmount throws
 * for one it doesn't know.
 */
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;

namespace Murvel.Client.Characters;

/// <summary>A character's stat, as the fights use it.</summary>
public sealed class CharacterStatPanelView(string statName, CharacterModel character, World world) : StatPanelView
{
    private const string Power = "power";
    private const string PetPower = "pocket_pet_power";
    private const string Barrier = "satellite_barrier";
    private const string Wisdom = "wisdom";

    /// <summary>
    /// Wisdom is shown as a pair, what remains for taming over the whole: 3 left of 10 reads
    /// "3/10".
    /// </summary>
    public override int? SecondAmount => statName == Wisdom ? (int)character.Stats.Wisdom.Amount : null;

    /// <summary>
    /// These two give 0 when there is no current pet or the satellite is broken, and the panel then
    /// shows a dash.
    /// </summary>
    public override bool DashIfNull => statName is PetPower or Barrier;

    /// <summary>
    /// The name doesn't tell what is measured: "dexterity" gives the attack speed with the weapon,
    /// and "stamina" adds resistance and armour. That sum is cut to a whole number at the end, so
    /// 10.6 + 5.6 gives 16 and not 15. "resistance" is the absorbed share as a rounded percentage,
    /// so 0.374 gives 37.
    /// </summary>
    public override int GetAmount() => statName switch
    {
        Power or "strength" => BattleSystemFormulas.CalculateTotalDamageForView(character, world),
        "dexterity" => BattleSystemFormulas.AttackSpeedCalculate(character.Weapon),
        "stamina" => (int)(character.Stats.Stamina.Amount + character.Stats.Resistance.Amount + character.Stats.Armor.Amount),
        "resistance" => (int)Math.Round(100 * GetAbsorbedShare()),
        Wisdom => (int)character.Taming.RemainingMobRelationAmount,
        "character_catch_power" => BattleSystemFormulas.CalculateCatchPower(character, world),
        PetPower => world.Player.Pets.Pets.CurrentPet is { } pet
            ? BattleSystemFormulas.CalculateMurPowerForStatsDialog(pet.CharacterModel, world)
            : 0,
        Barrier => (int)character.EquipCells.GetSatelliteAbsorbAndZeroIfBroken(),
        _ => throw new InvalidOperationException($"No panel shows the stat '{statName}'."),
    };

    /// <summary>
    /// "power" and "strength" share an amount but not a tooltip: "strength" goes to the general
    /// builder.
    /// </summary>
    public override ITooltipModel? BuildTooltip() => statName switch
    {
        Power => new CharacterPowerTooltipProvider(world, character).GetTooltipModel(),
        PetPower => BuildPetPowerTooltip(),
        Barrier => new SatelliteBarrierTooltipProvider(world).GetTooltipModel(),
        _ => StatsPanelTooltipModelBuilder.BuildForCharacter(character, statName, world),
    };

    private ITooltipModel? BuildPetPowerTooltip()
    {
        var provider = new PetPowerTooltipProvider(world);
        provider.SetModel(world.Player.Pets.Pets.CurrentPet);
        return provider.GetTooltipModel();
    }

    /// <summary>
    /// A fraction, which GetAmount turns into a percentage.
    /// </summary>
    private double GetAbsorbedShare() => BattleSystemFormulas.CalculateDamageAbsorb(
        new DamageVolumeParameters
        {
            TargetEquip = character.Equip,
            DefModifier = 1,
            TargetResistance = BattleSystemFormulas.CalculateTargetResistance(character),
            TargetStatsDamageAbsorb = (float)character.Stats.DamageAbsorb.Amount,
            TargetVulnerability = (float)character.Stats.Vulnerability.Amount,
        },
        world);
}
