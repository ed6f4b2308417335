using System.Text;

namespace Murvel.Shared.Serialization;

/// <summary>
/// Hands out one string for keys and ids that are read again and again. Threads may share it: a slot holds a whole string
/// or another, and a string is compared before it is handed out.
/// </summary>
internal sealed class NameCache
{
    private const int Size = 2048;
    private const int LongestName = 48;

    private readonly string?[] _names = new string?[Size];

    public string Get(ReadOnlySpan<byte> utf8)
    {
        if (utf8.Length > LongestName)
            return Encoding.UTF8.GetString(utf8);

        var hash = (uint)utf8.Length;
        foreach (var b in utf8)
            hash = hash * 31 + b;
        ref var slot = ref _names[(hash ^ hash >> 11) % Size];

        var known = slot;
        if (known is not null && Ascii.Equals(utf8, known))
            return known;
        return slot = Encoding.UTF8.GetString(utf8);
    }
}
