/*
 * Turns texts into 32-bit or 64-bit hashes that depend only on the text and, for Lookup3, the
 * seeds. Lookup3 adds 12-byte blocks to three running words, stirs them with Mix between blocks
 * and closes with Final. The order of steps and the rotation counts define the result, so changing
 * any of them changes the hashes.
 */
using System.Buffers.Binary;
using System.Numerics;
using System.Text;

namespace Murvel.Shared.Hashes;

/// <summary>Bob Jenkins's published one-at-a-time and lookup3 (hashlittle2) hashes, over texts.</summary>
public static class JenkinsHash
{
    private const int BlockLength = 12;

    public static readonly Lookup3Config DefaultConfig = new(0, 1);

    /// <summary>Hashes UTF-16 units, not bytes; for ASCII text there is no difference.</summary>
    public static uint OneAtATime(string msg)
    {
        ArgumentNullException.ThrowIfNull(msg);
        // The sums rely on uint wrapping around; a checked context would throw instead.
        uint hash = 0;
        foreach (var unit in msg)
        {
            hash += unit;
            hash += hash << 10;
            hash ^= hash >> 6;
        }

        hash += hash << 3;
        hash ^= hash >> 11;
        return hash + (hash << 15);
    }

    /// <summary>Hashes a text as ASCII; the first result lies in the upper half.</summary>
    public static ulong Lookup3(string msg, Lookup3Config config)
    {
        // Characters outside ASCII become question marks, so texts that differ only in those hash
        // alike.
        var bytes = Encoding.ASCII.GetBytes(msg).AsSpan();
        uint a, b, c;
        // The length goes into the start value, which tells a short text from one that really ends
        // in zero bytes, despite the padding below.
        a = b = c = 0xDEADBEEF + (uint)bytes.Length + config.Seed1;
        c += config.Seed2;
        // A full last block is left for Final: 24 bytes take one Mix and one Final, not two Mixes.
        for (; bytes.Length > BlockLength; bytes = bytes[BlockLength..])
        {
            AddBlock(bytes, ref a, ref b, ref c);
            Mix(ref a, ref b, ref c);
        }

        // Only an empty text gets here with nothing left; it returns the start values unstirred.
        if (bytes.Length > 0)
        {
            Span<byte> last = stackalloc byte[BlockLength];
            last.Clear();
            bytes.CopyTo(last);
            AddBlock(last, ref a, ref b, ref c);
            Final(ref a, ref b, ref c);
        }

        // Widening b first matters, as shifting a uint by 32 would leave it unshifted.
        return ((ulong)b << 32) | c;
    }

    internal static void Mix(ref uint a, ref uint b, ref uint c)
    {
        a -= c; a ^= RotateLeft(c, 4); c += b;
        b -= a; b ^= RotateLeft(a, 6); a += c;
        c -= b; c ^= RotateLeft(b, 8); b += a;
        a -= c; a ^= RotateLeft(c, 16); c += b;
        b -= a; b ^= RotateLeft(a, 19); a += c;
        c -= b; c ^= RotateLeft(b, 4); b += a;
    }

    internal static void Final(ref uint a, ref uint b, ref uint c)
    {
        c ^= b; c -= RotateLeft(b, 14);
        a ^= c; a -= RotateLeft(c, 11);
        b ^= a; b -= RotateLeft(a, 25);
        c ^= b; c -= RotateLeft(b, 16);
        a ^= c; a -= RotateLeft(c, 4);
        b ^= a; b -= RotateLeft(a, 14);
        c ^= b; c -= RotateLeft(b, 24);
    }

    private static uint RotateLeft(uint operand, int shiftCount) => BitOperations.RotateLeft(operand, shiftCount);

    /// <summary>
    /// Needs at least 12 bytes, and reads them as little-endian so that the hash is the same on
    /// every machine.
    /// </summary>
    private static void AddBlock(ReadOnlySpan<byte> block, ref uint a, ref uint b, ref uint c)
    {
        a += BinaryPrimitives.ReadUInt32LittleEndian(block);
        b += BinaryPrimitives.ReadUInt32LittleEndian(block[4..]);
        c += BinaryPrimitives.ReadUInt32LittleEndian(block[8..]);
    }
}
