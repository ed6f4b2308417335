namespace Murvel.Shared.Network.Analytics;

/// <summary>Rows of analytics on their way to the server.</summary>
/// <param name="Data">The rows as one LZ4 block, with their length behind it.</param>
/// <param name="Checksum">Of the compressed data.</param>
public sealed record BinaryPack(byte[] Data, int Checksum, int UncompressedLength, int MessageCount);
