/*
 * Picks the scene class by the type of the model's description and passes the description on
 * already cast.
 */
using Murvel.Client.Places;
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>Gives the model of an ability its half in the scene.</summary>
public static class CharacterMurvelAbilitiesFactory
{
    /// <summary>
    /// Returns null for a description of another type, so the caller must expect abilities without
    /// a half in the scene.
    /// </summary>
    public static MurvelAbility? Create(BattleController battle, MurvelAbilityModel model) => model.Description switch
    {
        HealMurvelAbilityDescription heal => new HealMurvelAbility(battle, model, heal),
        ChargeAttackMurvelAbilityDescription attack => new ChargeAttackMurvelAbility(battle, model, attack),
        TransformMurvelAbilityDescription form => new TransformMurvelAbility(battle, model, form),
        _ => null,
    };
}
