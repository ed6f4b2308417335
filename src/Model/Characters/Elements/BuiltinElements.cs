using Murvel.Model.Core;

namespace Murvel.Model.Characters;

/// <summary>The elements that the rules know by name.</summary>
public sealed class BuiltinElements(References references)
{
    public ElementDescription Fire { get; } = references.Elements["fire"];

    public ElementDescription Earth { get; } = references.Elements["earth"];

    public ElementDescription Water { get; } = references.Elements["water"];

    public ElementDescription Electro { get; } = references.Elements["electro"];
}
