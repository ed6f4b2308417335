/*
 * Reduces a class symbol to the names and keys needed to generate its MessagePack formatter. Of
 * walks the class and its bases, records each member that has an integer key, and hands the
 * member's type to AddParts, which recurses through generic arguments to collect the formatters
 * those types need.
 */
using Microsoft.CodeAnalysis;

namespace Murvel.Shared.Generators;

/// <summary>A class that travels as a MessagePack array.</summary>
/// <param name="Type">Its full name.</param>
/// <param name="Parts">The collections and enumerations in its fields.</param>
internal sealed record MessageModel(string Type, EquatableArray<MessageField> Fields, EquatableArray<MessagePart> Parts)
{
    private const string Formatters = "global::MessagePack.Formatters.";

    /// <summary>The name of its own formatter.</summary>
    public string Formatter => Type.Replace("global::", "").Replace('.', '_') + "Formatter";

    public static MessageModel Of(INamedTypeSymbol type)
    {
        List<MessageField> fields = [];
        List<MessagePart> parts = [];
        // GetMembers returns only what a type declares itself, so inherited members are reached by
        // climbing the bases.
        for (var at = type; at is not null; at = at.BaseType)
        {
            foreach (var member in at.GetMembers())
            {
                var mark = member.GetAttributes().FirstOrDefault(attribute => attribute.AttributeClass?.ToDisplayString() == "MessagePack.KeyAttribute");
                // A member without the attribute, or with a string key, fails this pattern and is
                // left out.
                if (mark?.ConstructorArguments.FirstOrDefault().Value is not int key)
                    continue;
                // KeyAttribute can only stand on fields and properties, so whatever isn't a field
                // here can be cast to a property.
                var held = member is IFieldSymbol field ? field.Type : ((IPropertySymbol)member).Type;
                fields.Add(new(key, member.Name, FullName(held)));
                AddParts(held, parts);
            }
        }

        return new(FullName(type), new(fields.OrderBy(field => field.Key)), new(parts));
    }

    private static string FullName(ISymbol symbol) => symbol.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);

    private static void AddParts(ITypeSymbol type, List<MessagePart> parts)
    {
        if (type.TypeKind is TypeKind.Enum)
            parts.Add(new(FullName(type), $"{Formatters}GenericEnumFormatter<{FullName(type)}>"));
        if (type is not INamedTypeSymbol { IsGenericType: true } collection)
            return;

        // The name carries no namespace or type arguments. Dictionary<string, List<int>> adds a
        // PairsFormatter part for the whole, then the recursion adds ListFormatter<int>. The last
        // case relies on the library naming its formatter after the type, as with int?, which
        // gives NullableFormatter<int>.
        var formatter = collection.Name switch
        {
            "Dictionary" => "PairsFormatter", // Our own.
            "List" => $"{Formatters}ListFormatter",
            "IEnumerable" => $"{Formatters}InterfaceEnumerableFormatter",
            _ => $"{Formatters}{collection.Name}Formatter",
        };
        parts.Add(new(FullName(type), $"{formatter}<{string.Join(", ", collection.TypeArguments.Select(FullName))}>"));
        foreach (var argument in collection.TypeArguments)
            AddParts(argument, parts);
    }
}

/// <summary>One element of the array.</summary>
internal sealed record MessageField(int Key, string Name, string Type);

/// <summary>A type that the library has a generic formatter for.</summary>
internal sealed record MessagePart(string Type, string Formatter);
