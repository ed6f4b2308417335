/*
 * Tells personal from clan reward configurations; an unset value reads as Personal, which is 0.
 */
namespace Murvel.Shared.Data.Ladders;

public enum LadderRewardConfigType
{
    Personal = 0,
    Clan = 1,
}
