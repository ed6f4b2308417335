using System.Reflection;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Templates;

/// <summary>A field or property that templates set and copies receive.</summary>
internal sealed class AuthoredMember
{
    private readonly FieldInfo? _field;
    private readonly PropertyInfo? _property;

    public AuthoredMember(MemberInfo member, NullabilityInfoContext nullability)
    {
        var mark = member.GetCustomAttribute<AuthoredAttribute>();
        Name = mark?.Name ?? member.Name;
        _field = member as FieldInfo;
        _property = member as PropertyInfo;
        Type = _field?.FieldType ?? _property!.PropertyType;
        ItemType = FindItemType(Type);
        var state = _field is not null ? nullability.Create(_field).WriteState : nullability.Create(_property!).WriteState;
        IsRequired = !Type.IsValueType && state == NullabilityState.NotNull && mark is not null;
        IsMarked = mark is not null;
        IsPlain = Type.IsPrimitive || Type.IsEnum || Type == typeof(string);
        IsReference = IsSceneThing(ItemType ?? Type);
    }

    public string Name { get; }

    public Type Type { get; }

    /// <summary>Of an array or list.</summary>
    public Type? ItemType { get; }

    /// <summary>It must not be null once a template is built.</summary>
    public bool IsRequired { get; }

    /// <summary>Templates are meant to supply it, not only able to.</summary>
    public bool IsMarked { get; }

    /// <summary>It refers to objects, transforms or components, one or several.</summary>
    public bool IsReference { get; }

    /// <summary>A number, truth value or text: copied as it is.</summary>
    public bool IsPlain { get; }

    public object? Get(object target) => _field is null ? _property!.GetValue(target) : _field.GetValue(target);

    /// <summary>Throws what a property's setter throws, wrapped in a <see cref="TargetInvocationException"/>.</summary>
    public void Set(object target, object? value)
    {
        if (_field is null)
            _property!.SetValue(target, value);
        else
            _field.SetValue(target, value);
    }

    private static Type? FindItemType(Type type)
    {
        if (type.IsArray)
            return type.GetElementType();
        return type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;
    }

    private static bool IsSceneThing(Type type) =>
        type == typeof(SceneObject) || type.IsAssignableTo(typeof(Transform)) || type.IsAssignableTo(typeof(Component))
        || (type.IsInterface && !type.IsGenericType && type.Namespace?.StartsWith("System", StringComparison.Ordinal) != true);
}
