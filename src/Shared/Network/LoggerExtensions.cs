/*
 * Gives ILogger a shorter Info, which only forwards to LogInfo.
 */
namespace Murvel.Shared.Network;

public static class LoggerExtensions
{
    public static void Info(this ILogger logger, string message) => logger.LogInfo(message);
}
