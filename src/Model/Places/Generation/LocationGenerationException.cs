namespace Murvel.Model.Places;

/// <summary>A layer has found no way to lay the location out.</summary>
public sealed class LocationGenerationException(string message) : Exception(message);
