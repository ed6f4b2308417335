using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Murvel.Shared.Generators;

/// <summary>A place in the source, kept without the compiler's own objects, which never equal each other.</summary>
internal sealed record SourcePlace(string File, TextSpan Span, LinePositionSpan Lines)
{
    public static SourcePlace Of(Location location)
    {
        var lines = location.GetLineSpan();
        return new SourcePlace(lines.Path, location.SourceSpan, lines.Span);
    }

    public Location ToLocation() => Location.Create(File, Span, Lines);
}
