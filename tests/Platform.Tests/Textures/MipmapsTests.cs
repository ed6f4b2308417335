/*
 * Checks that Mipmaps.Halve averages each channel, with one array as both source and target.
 */
using Murvel.Platform.Textures;

namespace Murvel.Platform.Tests.Textures;

public sealed class MipmapsTests
{
    /// <summary>
    /// 255 over four is 63.75 and rounds to 0x40. An odd last column is dropped, so 99 never shows,
    /// and a single row or column is averaged in pairs.
    /// </summary>
    [Theory]
    [InlineData(2, 2, new uint[] { 0x00000000, 0xff000004, 0xff000008, 0x02fffffc }, new uint[] { 0x80404042 })]
    [InlineData(1, 4, new uint[] { 1, 3, 10, 20 }, new uint[] { 2, 15 })]
    [InlineData(5, 2, new uint[] { 0, 0, 8, 8, 99, 4, 4, 8, 8, 99 }, new uint[] { 2, 8 })]
    [InlineData(4, 1, new uint[] { 1, 3, 10, 20 }, new uint[] { 2, 15 })]
    public void APixelIsTheMeanOfFourEvenWhenWrittenOverThem(int width, int height, uint[] pixels, uint[] expected)
    {
        Mipmaps.Halve(pixels, width, height, pixels);
        Assert.Equal(expected, pixels[..expected.Length]);
    }
}
