namespace Murvel.Platform.Assets;

/// <summary>An argument of an address; without a name it stands for the parameter at its place.</summary>
public readonly record struct AddressArgument(string? Name, string Value);
