/*
 * Makes a KindModel from each attribute that registers a class with a family: its keys, and the
 * constructor arguments as C# text that casts items of a list "given". The family's own attribute
 * says which types that list holds. FindConstructor matches them with a public constructor, and
 * FindForeignRecord then checks that the records it asks for fit the keys. The first check that
 * fails becomes the model's misuse and leaves the arguments empty.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Murvel.Shared.Generators;

/// <summary>Finds out how a registered class is made, and whether it can be.</summary>
internal sealed class KindReader(INamedTypeSymbol type, Compilation compilation)
{
    private const string FamilyAttribute = "Murvel.Shared.Factories.TypeFamilyAttribute";
    private const string RecordAttribute = "Murvel.Shared.Serialization.RecordKindAttribute";

    /// <summary>A family that the compiler doesn't know has been reported by it.</summary>
    public IEnumerable<KindModel> Read(IEnumerable<AttributeData> attributes) =>
        attributes.Where(attribute => attribute.AttributeClass!.TypeArguments[0].TypeKind != TypeKind.Error).Select(Read);

    private static string FullName(ISymbol symbol) => symbol.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);

    private KindModel Read(AttributeData attribute)
    {
        var place = attribute.ApplicationSyntaxReference!.GetSyntax().GetLocation();
        var family = (INamedTypeSymbol)attribute.AttributeClass!.TypeArguments[0];
        // Keys stay C# literals, quotes included, and FindForeignRecord relies on this when it
        // compares them with a record's types.
        var keys = attribute.ListAt(0).Where(key => key.Value is string).Select(key => key.ToCSharpString());

        string arguments = "";
        Misuse? misuse = null;
        // The order matters, as each step hands its result to the next: the family's types, then
        // the parameters taken from them.
        if (!IsOrDerivesFrom(type, family))
            misuse = Misuse.At(place, "MUR004", type.Name, $"'{family.Name}'");
        else if (ArgumentsOf(family) is not { } given)
            misuse = Misuse.At(place, "MUR012", type.Name, family.Name);
        else if (FindConstructor(given) is not { } taken)
            misuse = Misuse.At(place, "MUR011", type.Name, string.Join(", ", given.Select(argument => argument.Name)));
        else if (FindForeignRecord(taken, given, keys) is var (record, key))
            misuse = Misuse.At(place, "MUR013", $"'{type.Name}' is given no '{record}'", key);
        else
            arguments = string.Join(", ", taken.Select(parameter => $"({FullName(parameter.Type)})given[{parameter.Index}]!"));
        return new KindModel(type.Name, FullName(type), family.Name, FullName(family), new(keys), arguments, SourcePlace.Of(place), misuse);
    }

    /// <summary>
    /// Null means that the family lacks its attribute. An empty list is valid, and then only a
    /// constructor without parameters fits.
    /// </summary>
    private static List<ITypeSymbol>? ArgumentsOf(INamedTypeSymbol family) =>
        family.GetAttributes().FirstOrDefault(attribute => attribute.AttributeClass?.ToDisplayString() == FamilyAttribute) is { } marked
            ? [.. marked.ListAt(0).Select(argument => argument.Value).OfType<ITypeSymbol>()]
            : null;

    /// <summary>What the constructor takes that takes the most, with its place among what is given; null if none fits.</summary>
    private List<(ITypeSymbol Type, int Index)>? FindConstructor(List<ITypeSymbol> given)
    {
        if (type.IsAbstract || !IsReachable(type))
            return null;
        // Longest first, so a shorter constructor is chosen only when the longer ones can't be
        // filled.
        return type.InstanceConstructors
            .Where(constructor => constructor.DeclaredAccessibility is Accessibility.Public)
            .OrderByDescending(constructor => constructor.Parameters.Length)
            .Select(constructor => Take(constructor.Parameters, given))
            .FirstOrDefault(taken => taken is not null);
    }

    /// <summary>
    /// Goes through both lists once, in order: given types may be skipped but not reordered. With
    /// A, B and C given and unrelated to each other, a constructor (A, C) takes the places 0 and 2,
    /// which becomes "(A)given[0]!, (C)given[2]!", while (C, A) doesn't fit.
    /// </summary>
    private List<(ITypeSymbol Type, int Index)>? Take(IReadOnlyList<IParameterSymbol> parameters, List<ITypeSymbol> given)
    {
        List<(ITypeSymbol Type, int Index)> taken = [];
        for (int i = 0; i < given.Count && taken.Count < parameters.Count; i++)
        {
            var wanted = parameters[taken.Count].Type;
            // A parameter may also be more special than what is given; the cast in the generated
            // code then decides at run time.
            if (IsOrDerivesFrom(given[i], wanted) || IsOrDerivesFrom(wanted, given[i]))
                taken.Add((wanted, i));
        }

        return taken.Count == parameters.Count ? taken : null;
    }

    /// <summary>
    /// Whoever asks for a special record to keep its state in is given one only if that record says so: a new thing gets its record
    /// by the same key as its class.
    /// </summary>
    private (string Record, string Key)? FindForeignRecord(
        List<(ITypeSymbol Type, int Index)> taken, List<ITypeSymbol> given, IEnumerable<string> keys)
    {
        foreach (var (record, index) in taken)
        {
            var mark = record.GetAttributes().FirstOrDefault(attribute => attribute.AttributeClass?.ToDisplayString() == RecordAttribute);
            // Only a record that needs a cast to a more special type can turn out wrong; one that
            // is given as that type already fits.
            if (mark is null || IsOrDerivesFrom(given[index], record))
                continue;
            // A record that lists no types stands for its tag alone. If the class has the keys "a"
            // and "b" and the record names only "a", the answer is "b".
            var types = mark.ListAt(1).DefaultIfEmpty(mark.ConstructorArguments[0]).Select(known => known.ToCSharpString());
            if (keys.Except(types).FirstOrDefault() is { } key)
                return (record.Name, key);
        }

        return null;
    }

    /// <summary>
    /// Interfaces count as well as base classes, but boxing, numeric and user-defined conversions
    /// don't.
    /// </summary>
    private bool IsOrDerivesFrom(ITypeSymbol other, ITypeSymbol family) =>
        compilation.ClassifyConversion(other, family) is { IsIdentity: true } or { IsImplicit: true, IsReference: true };

    /// <summary>
    /// A nested class will do if every class around it is public or internal too, since the
    /// generated code has to name it.
    /// </summary>
    private static bool IsReachable(INamedTypeSymbol type) =>
        type.DeclaredAccessibility is Accessibility.Public or Accessibility.Internal && (type.ContainingType is null || IsReachable(type.ContainingType));
}
