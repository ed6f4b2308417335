namespace Murvel.Model.Generation;

/// <summary>A layer has found no way to lay the location out.</summary>
public sealed class LocationGenerationException(string message) : Exception(message);
