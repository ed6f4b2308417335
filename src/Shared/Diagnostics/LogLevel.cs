/*
 * Ranks the severity that Log passes to listeners of Written.
 */
namespace Murvel.Shared.Diagnostics;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}
