namespace Murvel.Shared.Data;

/// <summary>Why something came into the inbox. Saves hold the names, not the numbers.</summary>
public enum ShopV2InboxItemType
{
    Default = 0,
    Vip = 1,
    Compensation = 2,
    Gift = 3,
    Fortune_wheel = 4,
    Migration = 5,
    Purchased = 6,
    Ads = 7,
    Daily_reward = 8,
    Quest_reward = 9,
    Hunger_reward = 10,
    Afkwelcomeback = 11,
    Battlepass_level_reward = 12,
    Battle_pass = 13,
    Super_vip = 14,
}
