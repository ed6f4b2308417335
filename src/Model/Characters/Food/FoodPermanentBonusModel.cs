namespace Murvel.Model.Characters;

/// <summary>Writes the sum of the permanent food bonuses of one type into the stat that they raise.</summary>
public sealed class FoodPermanentBonusModel(string type, IFoodBoostedStat stat, IEnumerable<FoodPermanentBonusDescription> table)
{
    public string Type { get; } = type;
    public IReadOnlyList<FoodPermanentBonusDescription> Descriptions { get; } = [.. table.Where(bonus => bonus.Type == type)];

    public float GetTotalAmount(FoodPermanentBonusesModel granted) =>
        Descriptions.Where(bonus => granted.IsConsumed(bonus.Id)).Aggregate(0f, (sum, bonus) => sum + bonus.Amount);

    public void Apply(FoodPermanentBonusesModel granted) => stat.SetPermanentIncrementFromFood(GetTotalAmount(granted));
}
