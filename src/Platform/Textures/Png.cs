/*
 * Turns textures into PNG bytes and PNG or JPEG bytes into textures, with raylib doing the packing
 * and unpacking in memory. Both ways pass through four bytes a pixel and a swap of the rows. What
 * raylib allocates is copied into a managed array and then given back to it.
 */
using Murvel.Platform.Assets;
using Raylib_cs;

namespace Murvel.Platform.Textures;

/// <summary>Reads and writes picture files; no window is needed.</summary>
public static unsafe class Png
{
    public static void Save(Texture texture, string path)
    {
        // A bare file name has an empty folder, which CreateDirectory would reject.
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder)
            Directory.CreateDirectory(folder);
        File.WriteAllBytes(path, Write(texture));
    }

    public static byte[] Write(Texture texture)
    {
        using var type = ".png".ToUtf8Buffer();
        // The array is pinned, as raylib reads it through a plain pointer while it exports.
        fixed (byte* pixels = Flipped(InFullColour(texture), texture.Width))
        {
            var image = new Image
            {
                Data = pixels, Width = texture.Width, Height = texture.Height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8,
            };
            var size = 0;
            var file = Raylib.ExportImageToMemory(image, type.AsPointer(), &size);
            var bytes = new Span<byte>(file, size).ToArray();
            Raylib.MemFree(file);
            return bytes;
        }
    }

    [AssetFile("textures", ".png")]
    internal static Texture ReadTexture(string path)
    {
        try
        {
            return Read(File.ReadAllBytes(path));
        }
        catch (FormatException)
        {
            // Thrown anew to name the file, which Read doesn't know; errors from opening the file
            // pass through unchanged.
            throw new FormatException($"{Path.GetFileName(path)} is no picture that can be read");
        }
    }

    [AssetFile("textures", ".png")]
    internal static Sprite ReadSprite(string path) => new(ReadTexture(path));

    /// <summary>Reads PNG and JPEG; throws a <see cref="FormatException"/> for anything else.</summary>
    /// <param name="largestSide">
    /// Pixels. A small file can hold a picture that takes gigabytes, so one from outside is measured before it is unpacked.
    /// </param>
    public static Texture Read(byte[] file, int largestSide = int.MaxValue)
    {
        // Without a limit the header isn't measured at all.
        if (largestSide < int.MaxValue && PictureSize.Read(file) is var (width, height) && Math.Max(width, height) > largestSide)
            throw new FormatException($"this picture of {width} by {height} is too large");
        // The first two bytes choose the decoder, not the file's name; whatever isn't a JPEG is
        // tried as a PNG.
        var type = file is [0xff, 0xd8, ..] ? ".jpg" : ".png";
        var image = Raylib.LoadImageFromMemory(type, file);
        if (image.Data is null)
            throw new FormatException("this is no picture that can be read");
        // The file may hold grey or three channels; the byte count below holds only after this
        // step.
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8A8);
        var pixels = new Span<byte>(image.Data, image.Width * image.Height * 4).ToArray();
        Raylib.UnloadImage(image);
        return new Texture(image.Width, image.Height, Flipped(pixels, image.Width));
    }

    private static byte[] InFullColour(Texture texture)
    {
        // This is the texture's own array and not a copy, so the caller must only read it.
        if (!texture.IsMask)
            return texture.Pixels;
        var full = new Texture(texture.Width, texture.Height);
        // A mask has one byte a pixel; reading it as a colour gives white with that alpha.
        for (var i = 0; i < texture.Pixels.Length; i++)
            full[i % texture.Width, i / texture.Width] = texture[i % texture.Width, i / texture.Width];
        return full.Pixels;
    }

    // Files begin with the upper row, textures with the lower one.
    private static byte[] Flipped(byte[] pixels, int width)
    {
        var row = width * 4;
        var flipped = new byte[pixels.Length];
        // With 3 rows of 8 bytes, those at 0, 8 and 16 go to 16, 8 and 0.
        for (var at = 0; at < pixels.Length; at += row)
            pixels.AsSpan(at, row).CopyTo(flipped.AsSpan(pixels.Length - at - row));
        return flipped;
    }
}
