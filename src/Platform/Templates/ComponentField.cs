using System.Reflection;
using System.Runtime.ExceptionServices;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Templates;

/// <summary>A field of a component that templates can set, for tools that show and change it.</summary>
public sealed class ComponentField
{
    private readonly Component _component;
    private readonly AuthoredMember _member;

    private ComponentField(Component component, AuthoredMember member) => (_component, _member) = (component, member);

    /// <summary>As templates write it, with a capital.</summary>
    public string Name => char.ToUpperInvariant(_member.Name.TrimStart('_')[0]) + _member.Name.TrimStart('_')[1..];

    public Type Type => _member.Type;

    /// <summary>It refers to an object, a transform or a component.</summary>
    public bool IsReference => _member.IsReference;

    public object? Value
    {
        get => _member.Get(_component);
        set
        {
            try
            {
                _member.Set(_component, value);
            }
            catch (TargetInvocationException error) when (error.InnerException is { } inner)
            {
                ExceptionDispatchInfo.Throw(inner);
            }
        }
    }

    public static List<ComponentField> Of(Component component) =>
        AuthoredType.Of(component.GetType()).Members.ConvertAll(member => new ComponentField(component, member));

    /// <summary>Reads a text as the attribute of a template is read: for the field's own type, or for that of an element of a list.</summary>
    /// <exception cref="FormatException">It is no such value; the message says why.</exception>
    public object? Read(Type type, string text)
    {
        var assets = _component.Stage.Assets;
        return assets.Content.Values.Read(type, text, assets);
    }
}
