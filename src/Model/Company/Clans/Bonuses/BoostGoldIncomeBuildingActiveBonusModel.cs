/*
 * Passes a use of the bonus on to the builder console, which does the boosting, and gives the
 * seconds that one unit of fuel lasts as what a use yields.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Company;

/// <summary>Doubles the mine's yield until its amount has burnt down.</summary>
[TypeKey<BuildingActiveBonusModel>("boost_gold_income")]
public sealed class BoostGoldIncomeBuildingActiveBonusModel(BuildingActiveBonusDescription description, BuildingActiveBonusData data, World world)
    : BuildingActiveBonusModel(description, data, world)
{
    /// <summary>
    /// The boost comes before the base call, which counts the use and raises OnUsesChanged, so
    /// listeners are told only afterwards.
    /// </summary>
    public override void ApplyBonus(BuildingModel building, BuildingModuleModel module)
    {
        World.Providers.BuilderConsole.GetOrCreateConsole()?.BoostGoldIncome(building, module);
        base.ApplyBonus(building, module);
    }

    public override int GetFactApplyAmount() => Description.SecondsPerFuel;

    public override string GetFactApplyAmountStr() => World.Providers.Localization.ParsTime(GetFactApplyAmount(), isShort: false);
}
