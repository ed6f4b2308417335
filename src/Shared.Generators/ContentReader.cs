/*
 * Produces the C# statements that enter classes and marked static methods in a "catalog", as
 * strings for a generated source. One Read takes a class and yields at most one statement; the
 * other takes a method and yields one for each attribute passed in. Both name types through Code,
 * which falls back to a lookup by name where typeof couldn't be compiled.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Murvel.Shared.Generators;

/// <summary>Writes what an assembly's content index says of a class or method.</summary>
internal static class ContentReader
{
    private const string Component = "Murvel.Platform.Objects.Component";
    private const string Element = "Murvel.Platform.Templates.TemplateElement";
    private const string Authored = "Murvel.Platform.Templates.AuthoredAttribute";

    public static IEnumerable<string> Read(INamedTypeSymbol type)
    {
        if (type.IsAbstract)
            return [];
        var name = Literal(type.MetadataName);
        if (DerivesFrom(type, Component))
            return [$"catalog.AddComponent({name}, {Literal(FullName(type))}, {Code(type)});"];
        if (DerivesFrom(type, Element))
            return [$"catalog.AddElement({name}, {Code(type)});"];
        // The mark may stand on the class itself or on any class it derives from.
        return Line(type).Any(known => known.GetAttributes().Any(mark => mark.AttributeClass?.ToDisplayString() == Authored))
            ? [$"catalog.AddData({name}, {Code(type)});"]
            : [];
    }

    public static IEnumerable<string> Read(IMethodSymbol method, string mark, IEnumerable<AttributeData> attributes)
    {
        // Instance methods, methods of components and methods inside generic types, at any depth
        // of nesting, give nothing.
        if (!method.IsStatic || DerivesFrom(method.ContainingType, Component) || Outwards(method.ContainingType).Any(type => type.IsGenericType))
            return [];
        var parameters = string.Concat(method.Parameters.Select(parameter => $", {Code(parameter.Type)}"));
        // The mark names the method to call, less "Asset" and "Value": "FooAsset" becomes AddFoo.
        // Each argument brings its own comma, so an attribute without arguments leaves no stray
        // one.
        return attributes.Select(attribute => $"catalog.Add{mark.Replace("Asset", "").Replace("Value", "")}("
            + string.Concat(attribute.ConstructorArguments.Select(argument => $"{argument.ToCSharpString()}, "))
            + $"{Code(method.ReturnType)}, {Code(method.ContainingType)}, {Literal(method.Name)}{parameters});");
    }

    private static string Literal(string text) => SymbolDisplay.FormatLiteral(text, quote: true);

    private static string Code(ITypeSymbol type)
    {
        if (type is not INamedTypeSymbol named)
            return $"typeof({type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat)})";
        // Generated code can't name a type that is private or protected, or that lies in such a
        // type, so it is sought by its reflection name, such as "N.Outer+Inner".
        if (!Outwards(named).All(part => part.DeclaredAccessibility is Accessibility.Public or Accessibility.Internal or Accessibility.ProtectedOrInternal))
            return $"catalog.Find({Literal(FullName(named))})";
        // A generic definition has to be written open, as typeof(Pool<>), since its type
        // parameters mean nothing in the generated code; a closed type such as List<int> stays as
        // it is.
        var open = named.IsGenericType && named.IsDefinition ? named.ConstructUnboundGenericType() : named;
        return $"typeof({open.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat)})";
    }

    /// <summary>As reflection writes it.</summary>
    private static string FullName(INamedTypeSymbol type) =>
        (type.ContainingNamespace.IsGlobalNamespace ? "" : type.ContainingNamespace.ToDisplayString() + ".")
        + string.Join("+", Outwards(type).Reverse().Select(part => part.MetadataName));

    /// <summary>
    /// The class itself is skipped, so the ancestor doesn't count as derived from itself.
    /// </summary>
    private static bool DerivesFrom(INamedTypeSymbol type, string ancestor) =>
        Line(type).Skip(1).Any(known => known.ToDisplayString() == ancestor);

    /// <summary>The class and all that it derives from.</summary>
    private static IEnumerable<INamedTypeSymbol> Line(INamedTypeSymbol type)
    {
        for (var at = type; at is not null; at = at.BaseType)
            yield return at;
    }

    /// <summary>The class and all that it lies in.</summary>
    private static IEnumerable<INamedTypeSymbol> Outwards(INamedTypeSymbol type)
    {
        for (var at = type; at is not null; at = at.ContainingType)
            yield return at;
    }
}
