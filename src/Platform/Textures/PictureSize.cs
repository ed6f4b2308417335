using System.Buffers.Binary;

namespace Murvel.Platform.Textures;

/// <summary>Reads how large a picture is without unpacking it.</summary>
public static class PictureSize
{
    private const byte JpegMarker = 0xff;

    /// <summary>Width and height of a PNG or JPEG, in pixels.</summary>
    /// <exception cref="FormatException">It is neither.</exception>
    public static (int Width, int Height) Read(ReadOnlySpan<byte> file) => file switch
    {
        [0x89, (byte)'P', (byte)'N', (byte)'G', ..] when file.Length >= 24 =>
            (BinaryPrimitives.ReadInt32BigEndian(file[16..]), BinaryPrimitives.ReadInt32BigEndian(file[20..])),
        [JpegMarker, 0xd8, ..] => ReadJpeg(file),
        _ => throw new FormatException("this is no picture that can be read"),
    };

    /// <summary>The size stands in the first of the segments that begin a frame.</summary>
    private static (int Width, int Height) ReadJpeg(ReadOnlySpan<byte> file)
    {
        for (var at = 2; at + 9 <= file.Length && file[at] == JpegMarker;)
        {
            var isFrame = file[at + 1] is >= 0xc0 and <= 0xcf and not (0xc4 or 0xc8 or 0xcc);
            if (isFrame)
                return (BinaryPrimitives.ReadUInt16BigEndian(file[(at + 7)..]), BinaryPrimitives.ReadUInt16BigEndian(file[(at + 5)..]));
            at += 2 + BinaryPrimitives.ReadUInt16BigEndian(file[(at + 2)..]);
        }

        throw new FormatException("this is no picture that can be read");
    }
}
