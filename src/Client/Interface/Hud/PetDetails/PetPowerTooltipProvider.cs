/*
 * Builds the power tooltip on request from what was last stored: an avatar alone gives the element
 * bonus, a pet adds its strength, and the current pet adds rows for the player's gear. Without an
 * element there is no tooltip.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Pets;

namespace Murvel.Client.Interface;

/// <summary>Tells what a pet's power is made of.</summary>
public sealed class PetPowerTooltipProvider(World world) : ITooltipInfoProvider
{
    private const string PowerTerm = "ui_tooltip_mur_power";

    private AvatarDescription? _avatarDescription;
    private PetModel? _pet;

    public void SetAvatar(AvatarDescription? avatar) => (_avatarDescription, _pet) = (avatar, null);

    public void SetModel(PetModel? pet) => (_avatarDescription, _pet) = (pet?.AvatarDescription, pet);

    public ITooltipModel? GetTooltipModel()
    {
        if (_avatarDescription?.Element is not { } element)
            return null;
        var stats = _pet?.CharacterModel.Stats;
        // An effectiveness of 1.15 gives 15. Rounding to three places first matters, since
        // floating point may yield 14.9999999, which the cast would cut to 14.
        var bonus = (int)Math.Round(((stats?.ElementEffectiveness.Amount ?? element.EffectiveAttackMod) - 1) * 100, 3);
        var model = TooltipModel.BuildFromText(PowerTerm.ToLocalized(), element.View.TooltipPowerStatDescription.ToLocalized(bonus), world);
        if (stats is null)
            return model;
        var strength = (int)stats.Strength.Amount;
        model.Items.Add(new BuffTooltipProperty(PowerTerm.ToLocalized(), strength, isPercent: false));
        if (_pet is not { IsCurrentPet: true })
            return model;
        var (hero, cells) = (world.Player.Character, world.Player.Character.EquipCells);
        // Weapon and band are factors of strength, so 0.2 of 50 adds 10, while the face item gives
        // a flat amount.
        model.AddGearRow(cells.WeaponCell, cells.GetWeaponPetDamageMultiplier() * strength, world);
        model.AddGearRow(cells.FaceCell, cells.GetFacePetDamageFlatModifier(), world);
        model.AddGearRow(cells.PocketPetBand, hero.Stats.ElementEffectiveness.GetModifierFromArmbandForPet(element) * strength, world);
        return model;
    }
}
