using Murvel.Platform.Objects;

namespace Murvel.Platform.Templates;

/// <summary>
/// A shorthand of templates: <c>class RowElement : TemplateElement</c> is written as <c>&lt;Row gap="8"&gt;</c> and makes one
/// object with whatever components it needs. One instance is created for each use.
/// <para>
/// Attributes set the public members of this class first (<c>gap</c> sets <c>Gap</c>); what it doesn't have goes to the
/// object's transform, then to its components in their order. So an element that only adds a component needs no members.
/// </para>
/// </summary>
public abstract class TemplateElement
{
    /// <summary>The object's transform; by default of the kind that the parent wants for its children.</summary>
    public virtual Transform CreateTransform(SceneObject? parent) => parent?.Transform.CreateForChild() ?? new Transform();

    /// <summary>
    /// Adds components and inner objects. This class's own members are set, the children aren't there yet. What is built is a
    /// pattern that is copied before it is used: see <see cref="AuthoredAttribute"/> for what copies receive.
    /// </summary>
    public abstract void Build(SceneObject target);

    /// <summary>The object that receives the child elements.</summary>
    public virtual SceneObject ContentOf(SceneObject target) => target;

    /// <summary>Runs when all attributes are set and all children are built.</summary>
    public virtual void Finish(SceneObject target)
    {
    }

    internal static string NameOf(string type) =>
        type.EndsWith("Element", StringComparison.Ordinal) ? type[..^"Element".Length] : type;
}
