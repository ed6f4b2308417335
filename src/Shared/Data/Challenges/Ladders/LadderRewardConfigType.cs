/*
 * Tells personal rewards from clan ones by fixed numbers.
 */
namespace Murvel.Shared.Data;

public enum LadderRewardConfigType
{
    Personal = 0,
    Clan = 1,
}
