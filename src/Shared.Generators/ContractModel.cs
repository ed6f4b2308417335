using Microsoft.CodeAnalysis;

namespace Murvel.Shared.Generators;

/// <summary>A class that travels as Protocol Buffers.</summary>
/// <param name="Type">Its full name.</param>
/// <param name="Root">The full name of the first of its family, null for a class without relatives.</param>
/// <param name="Derived">The classes whose parts are fields of this one.</param>
internal sealed record ContractModel(string Type, string? Root, EquatableArray<DerivedContract> Derived, EquatableArray<ContractField> Fields)
{
    public const string Attribute = "ProtoBuf.ProtoContractAttribute";

    public static ContractModel Of(INamedTypeSymbol type)
    {
        var derived = type.GetAttributes()
            .Where(attribute => attribute.AttributeClass?.ToDisplayString() == "ProtoBuf.ProtoIncludeAttribute")
            .Select(attribute => new DerivedContract((int)attribute.ConstructorArguments[0].Value!, FullName((ISymbol)attribute.ConstructorArguments[1].Value!)));
        var fields =
            from property in type.GetMembers().OfType<IPropertySymbol>()
            let mark = property.GetAttributes().FirstOrDefault(attribute => attribute.AttributeClass?.ToDisplayString() == "ProtoBuf.ProtoMemberAttribute")
            where mark is not null
            let number = (int)mark.ConstructorArguments[0].Value!
            orderby number
            select ContractField.Of(number, property);

        INamedTypeSymbol root = type;
        while (root.BaseType is { } parent && IsContract(parent))
            root = parent;
        bool hasFamily = !SymbolEqualityComparer.Default.Equals(root, type) || derived.Any();
        return new(FullName(type), hasFamily ? FullName(root) : null, new(derived), new(fields));
    }

    private static bool IsContract(ITypeSymbol type) =>
        type.GetAttributes().Any(attribute => attribute.AttributeClass?.ToDisplayString() == Attribute);

    private static string FullName(ISymbol symbol) => symbol.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);
}

internal sealed record DerivedContract(int Number, string Type);

/// <param name="Type">Of a number the name that the library has for it; of a list that of its items.</param>
internal sealed record ContractField(int Number, string Name, string Type, FieldKind Kind, bool IsList)
{
    public static ContractField Of(int number, IPropertySymbol property)
    {
        bool isList = property.Type is INamedTypeSymbol { Name: "List" };
        var type = isList ? ((INamedTypeSymbol)property.Type).TypeArguments[0] : property.Type;
        var kind = type switch
        {
            { SpecialType: SpecialType.System_String } => FieldKind.Text,
            { TypeKind: TypeKind.Enum } => FieldKind.Enumeration,
            { IsValueType: true } => FieldKind.Number,
            _ => FieldKind.Message,
        };
        return new(
            number, property.Name, kind is FieldKind.Number ? type.Name : type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat), kind, isList);
    }
}

internal enum FieldKind
{
    Number,
    Text,
    Enumeration,
    Message,
}
