/*
 * Gives clan roles the same names and numbers as the ClanRole in Murvel.Shared.Data.
 */
namespace Murvel.Shared.Data.Clans;

public enum ClanRole
{
    Unknown = 0,
    Candidate = 1,
    Member = 2,
    Leader = 3,
}
