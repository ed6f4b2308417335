using System.Text;
using Murvel.Shared.Checks;

namespace Murvel.Shared.Authoring;

/// <summary>A file of the content, which can tell line and column of a place in it.</summary>
/// <param name="name">The file as people know it: relative to the folder that the content is in.</param>
public sealed class SourceFile(string name, string text)
{
    public string Name { get; } = name;

    internal byte[] Utf8 { get; } = Encoding.UTF8.GetBytes(text);

    internal int OffsetOf(long line, long bytesInLine)
    {
        var lineStart = 0;
        for (var i = 0; i < line; i++)
            lineStart += Utf8.AsSpan(lineStart).IndexOf((byte)'\n') + 1;
        return Math.Min(lineStart + (int)bytesInLine, Utf8.Length);
    }

    internal Place PlaceOf(int offset)
    {
        var before = Utf8.AsSpan(0, offset);
        var line = before.Count((byte)'\n') + 1;
        var column = Encoding.UTF8.GetCharCount(before[(before.LastIndexOf((byte)'\n') + 1)..]) + 1;
        return new Place(Name, line, column);
    }
}
