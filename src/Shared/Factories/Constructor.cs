namespace Murvel.Shared.Factories;

/// <summary>Makes an object from those of the arguments that its class needs.</summary>
public delegate object Constructor(ReadOnlySpan<object?> arguments);
