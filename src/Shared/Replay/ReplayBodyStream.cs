using System.IO.Compression;

namespace Murvel.Shared.Replay;

/// <summary>Unpacks the records of a replay, up to a size that no real one reaches: a few bytes can unpack to gigabytes.</summary>
internal sealed class ReplayBodyStream(Stream source) : DeflateStream(source, CompressionMode.Decompress)
{
    private const int LargestBody = 64 * 1024 * 1024;

    private int _read;

    // Every other way to read leads through this one.
    public override int Read(byte[] buffer, int offset, int count)
    {
        var read = base.Read(buffer, offset, count);
        _read += read;
        return _read <= LargestBody ? read : throw new InvalidDataException("The replay is too large.");
    }
}
