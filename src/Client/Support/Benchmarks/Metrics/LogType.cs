namespace Murvel.Client.Support;

/// <summary>How serious a line of the log is; an exception is an error that brings one.</summary>
public enum LogType
{
    Error,
    Assert,
    Warning,
    Log,
    Exception,
}
