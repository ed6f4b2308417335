using Microsoft.CodeAnalysis;

namespace Murvel.Shared.Generators;

internal static class AttributeExtension
{
    /// <summary>What an attribute was given for its "params"; nothing while it is still being typed.</summary>
    public static IEnumerable<TypedConstant> ListAt(this AttributeData? attribute, int parameter) =>
        attribute?.ConstructorArguments.ElementAtOrDefault(parameter) is { Kind: TypedConstantKind.Array, IsNull: false } list ? list.Values : [];
}
