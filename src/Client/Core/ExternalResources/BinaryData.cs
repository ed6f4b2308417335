namespace Murvel.Client.Core.ExternalResources;

/// <summary>A package as it was packed.</summary>
public sealed record BinaryData(byte[] Data, BinaryInfo Info);
