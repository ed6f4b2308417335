namespace Murvel.Client.Core;

/// <summary>A package as it was packed.</summary>
public sealed record BinaryData(byte[] Data, BinaryInfo Info);
