/*
 * Travels as a byte in CreateClanResponse, so existing numbers must keep their meaning.
 */
namespace Murvel.Shared.Network.Clans;

public enum ClanCreationResult : byte
{
    Success = 0,
    Duplicate = 1,
}
