using Murvel.Client.Places;
using Murvel.Model.Company;

namespace Murvel.Client.Company;

/// <summary>Relieves the defenders of the clan's own base who have nothing left to eat.</summary>
public sealed class RemoveDefenderWhenNoFuelController(BattleController battle) : RepeatingRule(battle)
{
    protected override void Check()
    {
        foreach (var slot in Battle.Location.Buildings.Get<ClanBuildingModel>().SelectMany(static building => building.DefenceSlots.Values))
        {
            if (slot.HasCharacter && slot.Fuel.GetRemainingTime(World.TsNow.Now) < 1)
                slot.ResetCharacter();
        }
    }
}
