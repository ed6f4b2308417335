namespace Murvel.Shared.Serialization;

/// <summary>The checksum of save archives, replays and design-data packages.</summary>
public static class BinaryHash
{
    public static int Hash(byte[] bytes) => Hash(bytes.AsSpan());

    public static int Hash(List<byte> bytes) => Hash(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(bytes));

    public static int Hash(ReadOnlySpan<byte> bytes)
    {
        int hash = 1;
        while (bytes.Length >= 4)
        {
            hash = unchecked(hash * 923521 + bytes[0] * 29791 + bytes[1] * 961 + bytes[2] * 31 + bytes[3]);
            bytes = bytes[4..];
        }

        foreach (byte b in bytes)
            hash = unchecked(hash * 31 + b);
        return hash == int.MinValue ? int.MaxValue : Math.Abs(hash);
    }
}
