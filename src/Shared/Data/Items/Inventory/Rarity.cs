namespace Murvel.Shared.Data;

/// <summary>How rare an item, a reward or a technology is. Design data names the values, in any letter case.</summary>
public enum Rarity
{
    Unknown = 0,
    Common = 1,
    Uncommon = 2,
    Rare = 3,
    Epic = 4,
    Mythic = 5,
    Quest = 6,
    Premium = 7,
}
