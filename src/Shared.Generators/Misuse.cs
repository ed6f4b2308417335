using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Murvel.Shared.Generators;

/// <summary>A mistake in a record's declaration, kept without the compiler's own objects, which never equal each other.</summary>
internal sealed record Misuse(string Id, string File, TextSpan Span, LinePositionSpan Lines, string First, string Second)
{
    private static readonly Dictionary<string, DiagnosticDescriptor> Rules = new[]
    {
        Rule("MUR001", "Field '{0}' can't be saved: '{1}' is neither a supported value nor a record, nor a List or a Dictionary with string keys of one"),
        Rule("MUR002", "The key '{0}' is already that of '{1}'"),
        Rule("MUR003", "The tag '{0}' is already that of '{1}'"),
        Rule("MUR004", "'{0}' does not derive from '{1}'"),
        Rule("MUR005", "'{0}' can't be read back: {1}"),
        Rule("MUR006", "'{0}' can't be the name of '{1}' in JSON: use lowercase words, digits and underscores"),
        Rule("MUR007", "'{0}' and '{1}' share a name, but their writers are called after it"),
    }.ToDictionary(rule => rule.Id);

    public static Misuse At(Location place, string id, string first, string second)
    {
        var lines = place.GetLineSpan();
        return new Misuse(id, lines.Path, place.SourceSpan, lines.Span, first, second);
    }

    public static Diagnostic ToDiagnostic(string id, Location place, string first, string second) =>
        Diagnostic.Create(Rules[id], place, first, second);

    public Diagnostic ToDiagnostic() => ToDiagnostic(Id, Location.Create(File, Span, Lines), First, Second);

    private static DiagnosticDescriptor Rule(string id, string message) =>
        new(id, "Saved record", message, "Records", DiagnosticSeverity.Error, isEnabledByDefault: true);
}
