using Microsoft.CodeAnalysis;

namespace Murvel.Shared.Generators;

/// <summary>Finds out what a class declares to be saved, and what is wrong with it.</summary>
internal sealed class ClassReader(INamedTypeSymbol type)
{
    private const string NameAttribute = "Murvel.Shared.Serialization.JsonNameAttribute";
    private const string IncludeAttribute = "Murvel.Shared.Serialization.JsonIncludeAttribute";

    private readonly List<Misuse> _misuses = [];

    public ClassModel Read()
    {
        List<FieldModel> fields = [];
        foreach (var field in type.GetMembers().OfType<IFieldSymbol>())
        {
            if (KeyOf(field) is { } key && ReadField(field, key) is { } model)
                fields.Add(model);
        }

        List<IncludeModel> includes = [.. IncludesOf(type).Select(include => new IncludeModel(include.Tag, FullName(include.Class)))];
        if (includes.Count > 0)
            CheckIncludes();
        if (fields.Count > 0 || includes.Count > 0)
            CheckClass();

        string? baseName = IsOwn(type.BaseType) ? FullName(type.BaseType!) : null;
        return new ClassModel(type.Name, FullName(type), baseName, FindTag(), new(fields), new(includes), new(_misuses));
    }

    private static string FullName(ISymbol symbol) => symbol.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);

    /// <summary>An attribute without arguments is one that is still being typed.</summary>
    private static IEnumerable<AttributeData> AttributesOf(ISymbol symbol, string name) =>
        symbol.GetAttributes().Where(a => a.ConstructorArguments.Length > 0 && a.AttributeClass?.ToDisplayString() == name);

    private static string? KeyOf(IFieldSymbol field) =>
        AttributesOf(field, NameAttribute).FirstOrDefault()?.ConstructorArguments[0].Value as string;

    private static IEnumerable<(string Tag, INamedTypeSymbol Class, AttributeData Source)> IncludesOf(INamedTypeSymbol type) =>
        from attribute in AttributesOf(type, IncludeAttribute)
        let tag = attribute.ConstructorArguments[0].Value as string
        let included = attribute.ConstructorArguments[1].Value as INamedTypeSymbol
        where tag is not null && included is not null
        select (tag, included, attribute);

    private static IEnumerable<INamedTypeSymbol> BasesOf(INamedTypeSymbol type)
    {
        for (var above = type.BaseType; above is not null; above = above.BaseType)
            yield return above;
    }

    private static bool IsName(string text) =>
        text.Length > 0 && text != "_t" && text.All(c => c is >= 'a' and <= 'z' or >= 'A' and <= 'Z' or >= '0' and <= '9' or '_');

    private bool IsOwn(ITypeSymbol? other) =>
        other is not null && SymbolEqualityComparer.Default.Equals(other.ContainingAssembly, type.ContainingAssembly);

    private void Report(Location place, string id, string first, string second) => _misuses.Add(Misuse.At(place, id, first, second));

    private FieldModel? ReadField(IFieldSymbol field, string key)
    {
        var place = field.Locations[0];
        if (!IsName(key))
            Report(place, "MUR006", key, field.Name);
        if (field.IsStatic || field.IsReadOnly || field.IsConst || field.DeclaredAccessibility != Accessibility.Public)
            Report(place, "MUR005", field.Name, "the field must be public and writable");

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

    private ValueKind? KindOf(ITypeSymbol type) => type.SpecialType switch
    {
        SpecialType.System_Boolean => ValueKind.Bool,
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

    private string? FindTag() => BasesOf(type).SelectMany(IncludesOf)
        .Where(include => SymbolEqualityComparer.Default.Equals(include.Class, type))
        .Select(include => include.Tag)
        .FirstOrDefault();

    /// <summary>A tag stands for one class in the whole family, and a class has one tag.</summary>
    private void CheckIncludes()
    {
        Dictionary<string, string> known = BasesOf(type).SelectMany(IncludesOf)
            .GroupBy(include => include.Tag).ToDictionary(group => group.Key, group => group.First().Class.Name);
        foreach (var (tag, included, source) in IncludesOf(type))
        {
            var place = source.ApplicationSyntaxReference?.GetSyntax().GetLocation() ?? type.Locations[0];
            if (!IsName(tag))
                Report(place, "MUR006", tag, included.Name);
            if (!BasesOf(included).Contains(type, SymbolEqualityComparer.Default))
                Report(place, "MUR004", included.Name, type.Name);
            if (known.TryGetValue(tag, out string? owner))
                Report(place, "MUR003", tag, owner);
            else if (known.ContainsValue(included.Name))
                Report(place, "MUR005", included.Name, "it has two tags");
            known[tag] = included.Name;
        }
    }

    private void CheckClass()
    {
        bool reachable = type.DeclaredAccessibility is Accessibility.Public or Accessibility.Internal && type.ContainingType is null;
        if (!reachable || type.IsAbstract || !type.InstanceConstructors.Any(c => c.Parameters.Length == 0 && c.DeclaredAccessibility == Accessibility.Public))
            Report(type.Locations[0], "MUR005", type.Name, "it must be a class of its own with a public constructor without parameters");
        if (type.BaseType is { SpecialType: not SpecialType.System_Object } above && !IsOwn(above))
            Report(type.Locations[0], "MUR005", type.Name, "it derives from a class of another project");
    }
}
