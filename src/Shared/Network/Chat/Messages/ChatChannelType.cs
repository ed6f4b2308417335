/*
 * Tells the kinds of channel apart; messages carry these numbers.
 */
namespace Murvel.Shared.Network.Chat;

public enum ChatChannelType
{
    System = 0,
    Private = 1,
    Public = 2,
}
