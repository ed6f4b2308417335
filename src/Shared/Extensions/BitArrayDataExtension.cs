/*
 * Lets a saved record's flags be used like a plain uint array. Apart from AllocateBits, which
 * gives the record a new array, the public methods fetch the words through Words and pass them to
 * their namesakes in BitArrayExtension.
 */
using Murvel.Shared.Data;

namespace Murvel.Shared.Extensions;

/// <summary><see cref="BitArrayExtension"/> for the saved record, whose words must be allocated first.</summary>
public static class BitArrayDataExtension
{
    /// <summary>Gives the record room for a number of flags, all clear.</summary>
    public static void AllocateBits(this BitArrayData data, int bitCount) => data.Bits = new uint[(bitCount + 31) >> 5];

    /// <summary>
    /// Counts whole words, so it can exceed the number asked for: 33 flags take (33 + 31) &gt;&gt;
    /// 5 = 2 words, giving 64.
    /// </summary>
    public static int BitCount(this BitArrayData data) => data.Words().BitCount();

    public static bool TestBit(this BitArrayData data, int n) => data.Words().TestBit(n);

    public static void SetBit(this BitArrayData data, int n, bool value) => data.Words().SetBit(n, value);

    public static void MarkBit(this BitArrayData data, int n) => data.Words().MarkBit(n);

    public static void ClearBit(this BitArrayData data, int n) => data.Words().ClearBit(n);

    public static void XorBit(this BitArrayData data, int n) => data.Words().XorBit(n);

    public static void MarkBits(this BitArrayData data) => data.Words().MarkBits();

    public static void ClearBits(this BitArrayData data) => data.Words().ClearBits();

    private static uint[] Words(this BitArrayData data) =>
        data.Bits ?? throw new InvalidOperationException("The bit array has no room yet.");
}
