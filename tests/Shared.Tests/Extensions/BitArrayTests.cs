/*
 * Checks bit storage in 32-bit words: room is rounded up to whole words, and changing one bit
 * leaves the others as they were.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Shared.Tests.Extensions;

public class BitArrayTests
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 32)]
    [InlineData(32, 32)]
    [InlineData(33, 64)]
    public void RoomComesInWholeWords(int asked, int capacity)
    {
        var data = new BitArrayData();
        data.AllocateBits(asked);
        Assert.Equal(capacity, data.BitCount());
        // Valid indices end at the rounded capacity, not at the number asked for.
        Assert.Throws<IndexOutOfRangeException>(() => data.MarkBit(capacity));
        Assert.Throws<IndexOutOfRangeException>(() => data.TestBit(-1));
    }

    [Fact]
    public void BitsChangeAlone()
    {
        var data = new BitArrayData();
        data.AllocateBits(64);
        data.SetBit(37, true);
        // Bit 37 is bit 5 of the second word, hence 32; bit 36 there is worth 16.
        Assert.Equal([0u, 32u], data.Bits!);
        data.XorBit(36);
        data.XorBit(37);
        Assert.Equal([0u, 16u], data.Bits!);
        data.MarkBits();
        data.ClearBit(63);
        Assert.Equal([uint.MaxValue, int.MaxValue], data.Bits!);
        data.ClearBits();
        Assert.Equal([0u, 0u], data.Bits!);
    }
}
