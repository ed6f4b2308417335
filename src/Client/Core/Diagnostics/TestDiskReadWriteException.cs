namespace Murvel.Client.Core;

/// <summary>Reported when the game won't be able to save on this disk.</summary>
public sealed class TestDiskReadWriteException(string message, Exception? cause = null) : Exception(message, cause);
