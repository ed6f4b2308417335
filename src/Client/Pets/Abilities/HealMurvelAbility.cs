/*
 * Starts a heal over time on the player's character with the amount and the seconds from the
 * description; host and companion are ignored, so a null companion makes no difference.
 */
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>Heals the player over some seconds, whoever casts it.</summary>
public sealed class HealMurvelAbility(BattleController battle, MurvelAbilityModel model, HealMurvelAbilityDescription description)
    : MurvelAbility(battle, model)
{
    public override void Cast(CharacterModel host, CharacterModel? companion) =>
        Battle.Player.Character.HealRegen(description.HealAmount, (float)description.DurationSeconds);
}
