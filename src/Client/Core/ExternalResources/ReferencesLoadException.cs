namespace Murvel.Client.Core;

/// <summary>Reported when a downloaded package can't be read; the game goes on with another copy.</summary>
public sealed class ReferencesLoadException(string message, Exception? cause = null) : Exception(message, cause);
