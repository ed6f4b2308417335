using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Characters;

/// <summary>What the player has gained from cooking and eating.</summary>
public sealed class CookingModel(CookingData data, Player player, World world)
{
    public FoodPermanentBonusesModel FoodPermanentBonuses { get; } = new(data.FoodPermanentBonuses, player, world);
    public FoodStatisticModel FoodStatistic { get; } = new(data.CookingStatistic);

    public void Init() => FoodPermanentBonuses.Init();
}
