/*
 * Carries a mistake found in the declared classes as plain data until it is reported as a compile
 * error. At turns a compiler Location into a SourcePlace, and ToDiagnostic turns that back, finds
 * the rule by Id and puts First and Second into its message.
 */
using Microsoft.CodeAnalysis;

namespace Murvel.Shared.Generators;

/// <summary>A mistake in what a class declares.</summary>
/// <param name="Place">Null when it stands in no single place.</param>
internal sealed record Misuse(string Id, SourcePlace? Place, string First, string Second)
{
    /// <summary>
    /// Keyed by the descriptor's own Id. Ids must differ, because ToDictionary throws on a repeated
    /// one and the table would then fail to initialize.
    /// </summary>
    private static readonly Dictionary<string, DiagnosticDescriptor> Rules = new[]
    {
        Rule("MUR001", "Field '{0}' can't be saved: '{1}' is neither a supported value nor a record, nor a List or a Dictionary with string keys of one"),
        Rule("MUR002", "The key '{0}' is already that of '{1}'"),
        Rule("MUR003", "The tag '{0}' is already that of '{1}'"),
        Rule("MUR004", "'{0}' does not derive from {1}"),
        Rule("MUR005", "'{0}' can't be read back: {1}"),
        Rule("MUR006", "'{0}' can't be the name of '{1}' in JSON: use lowercase words, digits and underscores"),
        Rule("MUR007", "'{0}' and '{1}' share a name, but their writers are called after it"),
        Rule("MUR008", "'{0}' would be read back as a '{1}': give it a [RecordKind] with its name in saves"),
        Rule("MUR009", "The state of '{0}' is already kept by '{1}'"),
        Rule("MUR010", "{0} both are the {1}"),
        Rule("MUR011", "'{0}' can't be made: it needs a public constructor that takes some of ({1}), in this order"),
        Rule("MUR012", "'{0}' can't be made: '{1}' has no [TypeFamily] that tells what its classes are made with"),
        Rule("MUR013", "{0} to keep its state in: name {1} in the [RecordKind] of that record"),
    }.ToDictionary(rule => rule.Id);

    public static Misuse At(Location place, string id, string first, string second) => new(id, SourcePlace.Of(place), first, second);

    /// <summary>
    /// First fills {0} and Second {1}, so their order matters: MUR002 with "hp" and "Health" reads
    /// "The key 'hp' is already that of 'Health'". An Id missing from the table throws.
    /// </summary>
    public Diagnostic ToDiagnostic() => Diagnostic.Create(Rules[Id], Place?.ToLocation() ?? Location.None, First, Second);

    private static DiagnosticDescriptor Rule(string id, string message) =>
        new(id, "Registered class", message, "Kinds", DiagnosticSeverity.Error, isEnabledByDefault: true);
}
