using System.Buffers.Binary;
using System.Text;
using System.Text.Unicode;
using K4os.Compression.LZ4;

namespace Murvel.Shared.Serialization;

/// <summary>
/// Conversions between a save's text, its archive (one LZ4 block, then the text's length in bytes as a little-endian
/// int32) and its save string (the archive in Base64).
/// </summary>
public static class CryptoApi
{
    /// <summary>6 MiB: no save is larger, so an archive that claims more is not unpacked.</summary>
    public const int LimitValidUncompressedSize = 6291456;

    public const int CompressionLevel = 9;

    public const string ValidBase64RFC4648Chars = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/=";

    /// <summary>Masks the body of a design-data package, for its writer as for its reader. Only the low byte counts.</summary>
    public const int PackageKey = 0x5A;

    private const int TrailerLength = sizeof(int);

    /// <summary>No LZ4 block grows more than this when it is unpacked, whatever its trailer claims.</summary>
    private const long LargestExpansion = 255;

    private static readonly UTF8Encoding StrictUtf8 = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    /// <summary>
    /// Replaces the JSON text in <paramref name="characters"/> by its save string.
    /// </summary>
    /// <returns>The length of the archive, left in the compression buffer, and of the save string.</returns>
    public static (int ArchiveLength, int StringLength) CompressToBase64BufferedInPlace(
        char[] characters, int inputLength, byte[] encodedBuffer, ref byte[] compressionBuffer)
    {
        var encoded = Encoding.UTF8.GetBytes(characters, 0, inputLength, encodedBuffer, 0);
        var archive = CompressToBuffer(encodedBuffer, encoded, ref compressionBuffer);
        return (archive, Convert.ToBase64CharArray(compressionBuffer, 0, archive, characters, 0));
    }

    /// <summary>Writes the archive of the first bytes; a buffer that is too small is replaced. -1: nothing came out.</summary>
    public static int CompressToBuffer(byte[] inBuffer, int length, ref byte[] outBuffer)
    {
        var largest = LZ4Codec.MaximumOutputSize(length) + TrailerLength;
        var block = LZ4Codec.Encode(inBuffer.AsSpan(0, length), outBuffer.AsSpan(0, Math.Max(0, outBuffer.Length - TrailerLength)), (LZ4Level)CompressionLevel);
        if (block <= 0 && outBuffer.Length < largest)
        {
            var roomy = new byte[largest];
            block = LZ4Codec.Encode(inBuffer.AsSpan(0, length), roomy, (LZ4Level)CompressionLevel);
            if (block > 0)
                outBuffer = roomy[..(block + TrailerLength)];
        }

        if (block <= 0)
            return -1;
        BinaryPrimitives.WriteInt32LittleEndian(outBuffer.AsSpan(block), length);
        return block + TrailerLength;
    }

    public static bool CheckSize(byte[] archive) => ReadTrailer(archive) <= LimitValidUncompressedSize;

    /// <summary>The unpacked bytes, or null when the archive is damaged.</summary>
    public static byte[]? DecompressAlloc(byte[] archive)
    {
        if (!TryReadSize(archive, out var size))
            return null;
        var bytes = new byte[size];
        return Unpack(archive, bytes) ? bytes : null;
    }

    /// <summary>The text of an archive; with the limit, one that claims too much gives the empty text.</summary>
    /// <exception cref="ArgumentException">The archive is damaged.</exception>
    public static string DecompressAlloc(byte[] archive, bool limitCheck)
    {
        if (limitCheck && !CheckSize(archive))
            return "";
        if (!TryReadSize(archive, out var size))
            throw Damaged(archive);

        using var bytes = new ScratchBytes(size);
        return Unpack(archive, bytes.Span) ? StrictUtf8.GetString(bytes.Span) : throw Damaged(archive);
    }

    /// <exception cref="FormatException">The text is no Base64.</exception>
    /// <exception cref="ArgumentException">The archive is damaged.</exception>
    public static string DecompressBase64Alloc(string saveString, bool limitCheck) =>
        DecompressAlloc(Convert.FromBase64String(saveString), limitCheck);

    /// <summary>The text of a save that was encoded without being compressed.</summary>
    public static string DecodeBase64Alloc(string text) => StrictUtf8.GetString(Convert.FromBase64String(text));

    public static void XorBytesInPlace(int key, byte[] bytes)
    {
        var mask = (byte)key;
        for (var i = 0; i < bytes.Length; i++)
            bytes[i] ^= mask;
    }

    /// <summary>Reads the body of a design-data package. The given bytes are changed.</summary>
    /// <exception cref="ArgumentException">The body is damaged.</exception>
    public static string DecompressXorInPlaceAlloc(byte[] bytes)
    {
        XorBytesInPlace(PackageKey, bytes);
        return DecompressAlloc(bytes, limitCheck: false);
    }

    /// <summary>Reads the body of a design-data package as JSON, without its text in between. The given bytes are changed.</summary>
    /// <exception cref="ArgumentException">The body is damaged.</exception>
    public static object? ParseXorInPlace(byte[] bytes)
    {
        XorBytesInPlace(PackageKey, bytes);
        if (!TryReadSize(bytes, out var size))
            throw Damaged(bytes);
        using var text = new ScratchBytes(size);
        return Unpack(bytes, text.Span) && Utf8.IsValid(text.Span) ? JsonTreeReader.Parse(text.Span) : throw Damaged(bytes);
    }

    public static int Base64ArrayLength(int n) => (n + 2) / 3 * 4;

    public static bool IsValidBase64Char(char c) => ValidBase64RFC4648Chars.Contains(c);

    /// <summary>The sum of the text's character codes: whole for b = 0, always 0 for b = -1, else its remainder by b.</summary>
    public static int StringSumBase(string s, int b)
    {
        var sum = 0;
        foreach (var c in s)
            sum += c;
        return b switch { 0 => sum, -1 => 0, _ => sum % b };
    }

    private static ArgumentException Damaged(byte[] archive) => new("The archive is damaged.", nameof(archive));

    private static bool Unpack(byte[] archive, Span<byte> bytes) =>
        LZ4Codec.Decode(archive.AsSpan(0, archive.Length - TrailerLength), bytes) == bytes.Length;

    /// <summary>False when no archive of this length can hold what the trailer claims.</summary>
    private static bool TryReadSize(byte[] archive, out int size)
    {
        var block = archive.Length - TrailerLength;
        size = block > 0 ? ReadTrailer(archive) : -1;
        return size >= 0 && size <= block * LargestExpansion;
    }

    private static int ReadTrailer(byte[] archive) => archive.Length >= TrailerLength
        ? BinaryPrimitives.ReadInt32LittleEndian(archive.AsSpan(archive.Length - TrailerLength))
        : throw new ArgumentException("The archive is cut short.", nameof(archive));
}
