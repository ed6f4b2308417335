namespace Murvel.Shared.Hashes;

/// <summary>The short id under which players know a clan. Two clans can share one.</summary>
public static class ShortIdTransformer
{
    private const int IdLength = 6;
    private const string Symbols = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ";

    public static string FromGuid(string guid)
    {
        Span<int> folded = stackalloc int[IdLength];
        folded.Clear();
        var bytes = Guid.Parse(guid).ToByteArray();
        for (var i = 0; i < bytes.Length; i++)
            folded[i % IdLength] ^= bytes[i];

        Span<char> id = stackalloc char[IdLength];
        for (var i = 0; i < IdLength; i++)
            id[i] = Symbols[folded[i] % Symbols.Length];
        return new string(id);
    }
}
