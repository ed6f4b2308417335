namespace Murvel.Client.Core;

/// <summary>Reported when a local save can't be read.</summary>
public sealed class SaveLoadException(string message, Exception? cause = null) : Exception(message, cause);
