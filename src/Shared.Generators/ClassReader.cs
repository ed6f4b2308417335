/*
 * Turns a class symbol into a ClassModel by reading the attributes on the class and its fields,
 * and checks on the way that the class can be saved. Read goes through the fields first, then the
 * tag, then the class as a whole. Problems don't stop it: they gather in one list, which goes into
 * the model with whatever could be read. That list is never emptied, so a reader is meant for one
 * call of Read.
 */
using Microsoft.CodeAnalysis;

namespace Murvel.Shared.Generators;

/// <summary>Finds out what a class declares to be saved, and what is wrong with it.</summary>
internal sealed class ClassReader(INamedTypeSymbol type)
{
    /// <summary>
    /// These names are compared as text with the attribute's class. If an attribute is renamed or
    /// moved without a change here, it is no longer found, and no error says so.
    /// </summary>
    private const string NameAttribute = "Murvel.Shared.Serialization.JsonNameAttribute";
    private const string KindAttribute = "Murvel.Shared.Serialization.RecordKindAttribute";
    private const string MessageAttribute = "MessagePack.MessagePackObjectAttribute";

    private readonly List<Misuse> _misuses = [];

    public ClassModel Read()
    {
        List<FieldModel> fields = [];
        foreach (var field in type.GetMembers().OfType<IFieldSymbol>())
        {
            // A field without a key isn't saved and is passed over in silence; one whose type
            // can't be saved is reported by ReadField and left out.
            if (KeyOf(field) is { } key && ReadField(field, key) is { } model)
                fields.Add(model);
        }

        var kind = AttributesOf(type, KindAttribute).FirstOrDefault();
        string? tag = kind?.ConstructorArguments[0].Value as string;
        if (tag is not null)
            CheckTag(tag);
        // A class with neither saved fields nor a tag is free to be abstract, nested or without a
        // fitting constructor.
        if (fields.Count > 0 || tag is not null)
            CheckClass();

        string? baseName = IsOwn(type.BaseType) ? FullName(type.BaseType!) : null;
        // The misuses are copied here, so every check has to come before this line.
        return new ClassModel(
            NameOf(type), FullName(type), baseName, tag, new(TypesOf(kind, tag)), new(fields), SourcePlace.Of(type.Locations[0]), new(_misuses));
    }

    /// <summary>A message may be called as the record is from which it is made.</summary>
    private static string NameOf(INamedTypeSymbol type) =>
        type.GetAttributes().Any(a => a.AttributeClass?.ToDisplayString() == MessageAttribute) ? $"{type.Name}Message" : type.Name;

    private static string FullName(ISymbol symbol) => symbol.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);

    /// <summary>An attribute without arguments is one that is still being typed.</summary>
    private static IEnumerable<AttributeData> AttributesOf(ISymbol symbol, string name) =>
        symbol.GetAttributes().Where(a => a.ConstructorArguments.Length > 0 && a.AttributeClass?.ToDisplayString() == name);

    private static string? KeyOf(IFieldSymbol field) =>
        AttributesOf(field, NameAttribute).FirstOrDefault()?.ConstructorArguments[0].Value as string;

    /// <summary>
    /// Without types of its own a tagged class stands for its tag: tag "a" and no types give ["a"],
    /// while tag "a" with types "b" and "c" gives just ["b", "c"].
    /// </summary>
    private static IEnumerable<string> TypesOf(AttributeData? kind, string? tag)
    {
        var types = kind.ListAt(1).Select(type => type.Value).OfType<string>().ToList();
        return types.Count > 0 || tag is null ? types : [tag];
    }

    private static IEnumerable<INamedTypeSymbol> BasesOf(INamedTypeSymbol type)
    {
        for (var above = type.BaseType; above is not null; above = above.BaseType)
            yield return above;
    }

    /// <summary>
    /// ASCII letters, digits and underscores pass; an empty text and the exact name "_t" don't.
    /// </summary>
    private static bool IsName(string text) =>
        text.Length > 0 && text != "_t" && text.All(c => c is >= 'a' and <= 'z' or >= 'A' and <= 'Z' or >= '0' and <= '9' or '_');

    private bool IsOwn(ITypeSymbol? other) =>
        other is not null && SymbolEqualityComparer.Default.Equals(other.ContainingAssembly, type.ContainingAssembly);

    private void Report(Location place, string id, string first, string second) => _misuses.Add(Misuse.At(place, id, first, second));

    /// <summary>
    /// A bad name, a wrong modifier or a key used twice is reported and the field is still
    /// returned; null comes back only for a type that can't be saved.
    /// </summary>
    private FieldModel? ReadField(IFieldSymbol field, string key)
    {
        var place = field.Locations[0];
        if (!IsName(key))
            Report(place, "MUR006", key, field.Name);
        if (field.IsStatic || field.IsReadOnly || field.IsConst || field.DeclaredAccessibility != Accessibility.Public)
            Report(place, "MUR005", field.Name, "the field must be public and writable");

        // The keys of all base classes count, but of this class just the fields declared earlier.
        // If A and B both have the key "x", only B is reported, with A named as the one that holds
        // it.
        var twin = BasesOf(type).SelectMany(above => above.GetMembers().OfType<IFieldSymbol>())
            .Concat(type.GetMembers().OfType<IFieldSymbol>().TakeWhile(other => !SymbolEqualityComparer.Default.Equals(other, field)))
            .FirstOrDefault(other => KeyOf(other) == key);
        if (twin is not null)
            Report(place, "MUR002", key, $"{twin.ContainingType.Name}.{twin.Name}");

        var (shape, value) = ShapeOf(field.Type);
        if (KindOf(value) is { } kind)
            return new FieldModel(field.Name, key, shape, kind, kind == ValueKind.Record ? FullName(value) : null);
        Report(place, "MUR001", field.Name, field.Type.ToDisplayString());
        return null;
    }

    /// <summary>
    /// One layer is unwrapped: List&lt;int&gt; gives List and int, Dictionary&lt;string, int&gt;
    /// gives Map and int. A dictionary with other keys stays Single and a list of lists keeps a
    /// list as its value; KindOf then finds no kind for either, and ReadField reports the field.
    /// </summary>
    private static (FieldShape Shape, ITypeSymbol Value) ShapeOf(ITypeSymbol type)
    {
        if (type is INamedTypeSymbol { IsGenericType: true } generic)
        {
            string definition = generic.ConstructedFrom.ToDisplayString();
            if (definition == "System.Collections.Generic.List<T>")
                return (FieldShape.List, generic.TypeArguments[0]);
            if (definition == "System.Collections.Generic.Dictionary<TKey, TValue>"
                && generic.TypeArguments[0].SpecialType == SpecialType.System_String)
                return (FieldShape.Map, generic.TypeArguments[1]);
        }

        return (FieldShape.Single, type);
    }

    /// <summary>
    /// The nullable mark is taken off before names are compared, so that "?" on a reference type
    /// doesn't hide it. The named data types come before the test for a record, or one that is a
    /// class of the same assembly would count as a record.
    /// </summary>
    private ValueKind? KindOf(ITypeSymbol type) => type.SpecialType switch
    {
        SpecialType.System_Boolean => ValueKind.Bool,
        SpecialType.System_Byte => ValueKind.Byte,
        SpecialType.System_Int32 => ValueKind.Int,
        SpecialType.System_Int64 => ValueKind.Long,
        SpecialType.System_Single => ValueKind.Float,
        SpecialType.System_Double => ValueKind.Double,
        SpecialType.System_String => ValueKind.String,
        SpecialType.None => type.WithNullableAnnotation(NullableAnnotation.None).ToDisplayString() switch
        {
            "Murvel.Shared.Data.UnicodeStringData" => ValueKind.UnicodeString,
            "Murvel.Shared.Data.Vector3Data" => ValueKind.Vector3,
            "Murvel.Shared.Data.BitArrayData" => ValueKind.BitArray,
            _ when type is INamedTypeSymbol { TypeKind: TypeKind.Class, IsGenericType: false } && IsOwn(type) => ValueKind.Record,
            _ => null,
        },
        _ => null,
    };

    /// <summary>
    /// A tag serves to tell a class from the one it derives from, so the base must be a class of
    /// the same assembly.
    /// </summary>
    private void CheckTag(string tag)
    {
        if (!IsName(tag))
            Report(type.Locations[0], "MUR006", tag, type.Name);
        if (!IsOwn(type.BaseType))
            Report(type.Locations[0], "MUR004", type.Name, "a record");
    }

    private void CheckClass()
    {
        bool reachable = type.DeclaredAccessibility is Accessibility.Public or Accessibility.Internal && type.ContainingType is null;
        if (!reachable || type.IsAbstract || !type.InstanceConstructors.Any(c => c.Parameters.Length == 0 && c.DeclaredAccessibility == Accessibility.Public))
            Report(type.Locations[0], "MUR005", type.Name, "it must be a class of its own with a public constructor without parameters");
        // Deriving straight from object is allowed.
        if (type.BaseType is { SpecialType: not SpecialType.System_Object } above && !IsOwn(above))
            Report(type.Locations[0], "MUR005", type.Name, "it derives from a class of another project");
    }
}
