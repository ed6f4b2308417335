namespace Murvel.Playing;

/// <summary>The game didn't do what its player expected.</summary>
public sealed class PlayException(string message) : Exception(message);
