namespace Murvel.Platform.Templates;

/// <summary>
/// Marks a field or property, private ones too, that a template supplies: <c>[Authored] Text _title</c> is bound by
/// <c>id="title"</c>, or set by an attribute <c>title</c>. A reference that is still null afterwards is an error unless its
/// type is nullable; numbers and whatever has an initial value keep it when the template is silent. Public fields and
/// properties can be set without this mark. All of these go along when an object is copied.
/// <para>On a class or structure: its values are written as child elements, and copied with the component that has them.</para>
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class AuthoredAttribute(string? name = null) : Attribute
{
    /// <summary>What templates call it, if not by its own name.</summary>
    public string? Name => name;
}
