namespace Murvel.Model.Characters;

/// <summary>The sum of the bonuses of one type over everything that a character is digesting.</summary>
public readonly record struct FoodBonusAmount(string Id, float Amount = 0, int BonusesCount = 0, int FadingBonusesCount = 0);
