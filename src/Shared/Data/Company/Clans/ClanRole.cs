/*
 * Numbers the clan roles that person and player records store as integers, so the values must stay
 * fixed.
 */
namespace Murvel.Shared.Data;

public enum ClanRole
{
    Unknown = 0,
    Candidate = 1,
    Member = 2,
    Leader = 3,
}
