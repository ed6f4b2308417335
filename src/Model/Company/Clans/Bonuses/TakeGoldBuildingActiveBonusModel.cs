/*
 * Has the builder console collect the gold, then clears the amount, reports the gain to analytics
 * and runs the base step.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Company;

/// <summary>The member's share of the mine's gold, which waits in the safe.</summary>
[TypeKey<BuildingActiveBonusModel>("take_gold")]
public sealed class TakeGoldBuildingActiveBonusModel(BuildingActiveBonusDescription description, BuildingActiveBonusData data, World world)
    : BuildingSharedActiveBonusModel(description, data, world)
{
    /// <summary>
    /// The call also copies the member's own entry, if there is one, into Amount.
    /// </summary>
    public override bool IsActive() => GetFactApplyAmount() > 0;

    public override void ApplyBonus(BuildingModel building, BuildingModuleModel module)
    {
        // Read before the reset below, after which a player without an entry would get 0 here.
        var amount = GetFactApplyAmount();
        World.Providers.BuilderConsole.GetOrCreateConsole()?.GetGold(building, module);
        Amount = 0;
        World.Providers.Analytics.SendGainGold("alliance", "mine", amount);
        base.ApplyBonus(building, module);
    }
}
