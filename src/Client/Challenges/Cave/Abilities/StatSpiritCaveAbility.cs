/*
 * Writes the ability's amount for the current division into the player's stats, and writes 0 on
 * disposal to take it back.
 */
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>Raises a stat, within the cave only.</summary>
[TypeKey<SpiritCaveAbility>("stat")]
public sealed class StatSpiritCaveAbility(BattleController battle, StatSpiritCaveAbilityModel model) : SpiritCaveAbility(battle, model)
{
    public override void UpdateState() => Set(model.GetAmount(Player.SpiritCaveModel.Division));

    public override void Dispose()
    {
        Set(0);
        base.Dispose();
    }

    private void Set(float amount)
    {
        var (stats, id) = (PlayerModel.Stats, model.Description.StatId);
        // An id that is not of a given kind finds nothing there and is skipped. Hard points lose
        // the fraction: 2.7 gives them 2, while a dynamic stat gets 2.7.
        stats.GetHardPointStat(id)?.SetIncrementFromSpiritCaveAbilities((int)amount);
        stats.GetDynamicStat(id)?.SetIncrementFromSpiritCaveAbilities(amount);
        if (id == "move_speed")
            stats.MoveSpeed.SetIncrementFromSpiritCaveAbilities(amount);
    }
}
