/*
 * Computes a polynomial hash with factor 31 from seed 1, wrapping on overflow; the array and list
 * overloads forward to the span one.
 */
using System.Runtime.InteropServices;

namespace Murvel.Shared.Serialization;

/// <summary>The checksum of saves, replays and packages: never negative, 1 for nothing.</summary>
public static class BinaryHash
{
    private const int P1 = 31;
    private const int P2 = P1 * P1;
    private const int P3 = P2 * P1;
    private const int P4 = P3 * P1;

    public static int Hash(byte[] bytes) => Hash(bytes.AsSpan());

    public static int Hash(List<byte> bytes) => Hash(CollectionsMarshal.AsSpan(bytes));

    public static int Hash(ReadOnlySpan<byte> bytes)
    {
        unchecked
        {
            var hash = 1;
            // Four single steps folded into one: the result equals hashing byte by byte.
            for (; bytes.Length >= 4; bytes = bytes[4..])
                hash = (hash * P4) + (bytes[0] * P3) + (bytes[1] * P2) + (bytes[2] * P1) + bytes[3];
            // Takes the up to three bytes left; {1, 2} gives 32, then 994.
            foreach (var b in bytes)
                hash = (hash * P1) + b;
            // Math.Abs throws on int.MinValue, hence its own case.
            return hash == int.MinValue ? int.MaxValue : Math.Abs(hash);
        }
    }
}
