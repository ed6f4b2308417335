namespace Murvel.Model.Challenges;

/// <summary>How rare an ability of the spirit cave is.</summary>
public enum SpiritCaveAbilityRarity
{
    Unknown = 0,
    Common = 1,
    Uncommon = 2,
    Rare = 3,
    Epic = 4,
}
