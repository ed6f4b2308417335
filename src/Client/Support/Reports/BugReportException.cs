namespace Murvel.Client.Support;

/// <summary>Something can't be attached to a report, which goes out without it.</summary>
public sealed class BugReportException(string message, Exception? cause = null) : Exception(message, cause);
