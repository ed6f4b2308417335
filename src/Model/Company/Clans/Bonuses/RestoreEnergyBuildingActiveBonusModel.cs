/*
 * Adds the description's amount to the player's energy up to the maximum and then runs the base
 * step, while GetFactApplyAmount tells how much of that amount would fit.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Company;

/// <summary>Refills the player's energy.</summary>
[TypeKey<BuildingActiveBonusModel>("restore_energy")]
public sealed class RestoreEnergyBuildingActiveBonusModel(BuildingActiveBonusDescription description, BuildingActiveBonusData data, World world)
    : BuildingActiveBonusModel(description, data, world)
{
    private RecoveryResource Energy => World.Player.Energy;

    /// <summary>Energy above the maximum, which rewards can give, is kept.</summary>
    public override void ApplyBonus(BuildingModel building, BuildingModuleModel module)
    {
        // With a maximum of 100 and an amount of 30, 80 becomes 100, while 120 stays 120 thanks to
        // the outer Max.
        Energy.Amount = Math.Max(Energy.Amount, Math.Min(Energy.Amount + Description.Amount, Energy.MaxAmount));
        base.ApplyBonus(building, module);
    }

    /// <summary>
    /// Gives 0 when energy is at or above the maximum.
    /// </summary>
    public override int GetFactApplyAmount() => Math.Min(Math.Max(0, (int)(Energy.MaxAmount - Energy.Amount)), Description.Amount);
}
