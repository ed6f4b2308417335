namespace Murvel.Platform.Assets;

/// <summary>
/// Marks a static method that turns the text of a template's attribute or of a recipe's argument into a value of its type:
/// <c>[ValueParser] static Color Read(string text, AssetStore assets)</c>; the second parameter may be left out. It throws a
/// <see cref="FormatException"/> whose message the author of the template will read. Numbers, vectors, names of enums and
/// addresses of assets need none, nor do types that are <see cref="IParsable{T}"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ValueParserAttribute : Attribute;
