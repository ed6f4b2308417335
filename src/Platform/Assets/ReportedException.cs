namespace Murvel.Platform.Assets;

/// <summary>Something could not be loaded, and why was already told.</summary>
internal sealed class ReportedException(string message) : FormatException(message);
