namespace Murvel.Shared.Extensions;

/// <summary>Flags held in words: flag n is bit n mod 32 of word n / 32. A number outside the words fails.</summary>
public static class BitArrayExtension
{
    /// <summary>How many flags there is room for, set or not.</summary>
    public static int BitCount(this uint[] bits) => bits.Length * 32;

    public static bool TestBit(this uint[] bits, int n) => (bits[n >> 5] & Mask(n)) != 0;

    public static void SetBit(this uint[] bits, int n, bool value)
    {
        if (value)
            bits.MarkBit(n);
        else
            bits.ClearBit(n);
    }

    public static void MarkBit(this uint[] bits, int n) => bits[n >> 5] |= Mask(n);

    public static void ClearBit(this uint[] bits, int n) => bits[n >> 5] &= ~Mask(n);

    public static void XorBit(this uint[] bits, int n) => bits[n >> 5] ^= Mask(n);

    public static void MarkBits(this uint[] bits) => Array.Fill(bits, uint.MaxValue);

    public static void ClearBits(this uint[] bits) => Array.Clear(bits);

    private static uint Mask(int n) => 1u << (n & 31);
}
