using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Pets;

namespace Murvel.Client.Interface;

/// <summary>Base of the components that fill one row of a pet's details.</summary>
/// <param name="row">The row's view.</param>
/// <param name="kind">The row's kind in the design data.</param>
public abstract class PetStatRowWidgetComponent(TooltipStatPropertyController row, string kind) : StatusWidgetComponent
{
    protected void Show(double value) => Show(new TooltipProperty(World.References.TooltipProperties[kind], (float)value));

    protected void ShowPercentRange(int min, int max) =>
        Show(new TooltipProperty(World.References.TooltipProperties[kind], min == max ? $"+{max}%" : $"+{min}%-{max}%"));

    private void Show(TooltipProperty property)
    {
        property.SetWorld(World);
        row.Setup(property);
        row.ShowOwnColors(property.Description);
    }
}

/// <summary>What a pet eats in a day.</summary>
public sealed class AppetitePetWidgetComponent(TooltipStatPropertyController row) : PetStatRowWidgetComponent(row, "appetite_pet")
{
    public override void OnSetPetModel(PetModel pet) => Show(pet.GetHungerPerDay());

    public override void OnSetPetPreset(PetPresetSetupContext context)
    {
        var perk = context.Preset.PetSkin.AvatarDescription.Perks.GetValueOrDefault(PerkType.Appetite);
        Show((int)(World.References.PetsCommon.GetPetHungerPerDay(context.Preset.Rank) * (1 + (perk?.Value ?? 0))));
    }
}

/// <summary>How hard a pet is to catch.</summary>
public sealed class CatchResistancePetWidgetComponent(TooltipStatPropertyController row)
    : PetStatRowWidgetComponent(row, "catch_resistance")
{
    public override void OnSetCharacter(CharacterModel character) => Show(character.Stats.CatchResistance.Amount);

    public override void OnSetPetStats(MinMaxStatsModel? stats) => Show(stats?.Min.CatchResistance.Amount ?? 0);
}

/// <summary>How fast a pet gets ready for its charged attack.</summary>
public sealed class ChargeSpeedPetWidgetComponent(TooltipStatPropertyController row) : PetStatRowWidgetComponent(row, "charge_speed")
{
    public override void OnSetPetModel(PetModel pet) =>
        Show(Math.Round(pet.CharacterModel.Stats.SkillPoint.GetRecoverSpeed(), 2, MidpointRounding.AwayFromZero));

    public override void OnSetPetPreset(PetPresetSetupContext context) =>
        Show(context.Preset.PetSkin.AvatarDescription.Stats.SkillPointRecoverSpeed);
}

/// <summary>The health that a pet has by birth.</summary>
public sealed class HealthFluctPetWidgetComponent(TooltipStatPropertyController row) : PetStatRowWidgetComponent(row, "health_fluct")
{
    public override void OnSetPetModel(PetModel pet) => Show(pet.CharacterModel.Stats.Health.HpFluct);

    public override void OnSetPetStats(MinMaxStatsModel? stats) =>
        ShowPercentRange(stats?.Min.Health.HpFluct ?? 0, stats?.Max.Health.HpFluct ?? 0);
}

/// <summary>The strength that a pet has by birth.</summary>
public sealed class StrengthFluctPetWidgetComponent(TooltipStatPropertyController row) : PetStatRowWidgetComponent(row, "strength_fluct")
{
    public override void OnSetPetModel(PetModel pet) => Show(pet.CharacterModel.Stats.Strength.Fluct);

    public override void OnSetPetStats(MinMaxStatsModel? stats) =>
        ShowPercentRange(stats?.Min.Strength.Fluct ?? 0, stats?.Max.Strength.Fluct ?? 0);
}
