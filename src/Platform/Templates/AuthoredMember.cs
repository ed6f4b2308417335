using System.Reflection;
using System.Runtime.CompilerServices;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Templates;

/// <summary>A field or property that templates set and copies receive.</summary>
internal sealed class AuthoredMember
{
    private readonly PropertyInfo? _property;

    // An automatic accessor is replaced by its field: for each accessor that reflection calls twice, the runtime compiles a stub.
    private readonly FieldInfo? _readField;
    private readonly FieldInfo? _writtenField;

    public AuthoredMember(MemberInfo member)
    {
        var mark = member.GetCustomAttribute<AuthoredAttribute>();
        Name = mark?.Name ?? member.Name;
        _property = member as PropertyInfo;
        _readField = member as FieldInfo ?? FieldBehind(_property!, _property!.GetMethod!);
        _writtenField = member as FieldInfo ?? FieldBehind(_property!, _property!.SetMethod!);
        Type = _property?.PropertyType ?? _readField!.FieldType;
        ItemType = FindItemType(Type);
        IsRequired = !Type.IsValueType && mark is not null && IsNeverNull(member);
        IsMarked = mark is not null;
        IsPlain = Type.IsPrimitive || Type.IsEnum || Type == typeof(string);
        IsReference = IsSceneThing(ItemType ?? Type);
    }

    public string Name { get; }

    /// <summary>Null for a field.</summary>
    public string? PropertyName => _property?.Name;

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

    public object? Get(object target) => _readField is null ? _property!.GetValue(target) : _readField.GetValue(target);

    /// <summary>Throws what a property's setter throws, wrapped in a <see cref="TargetInvocationException"/>.</summary>
    public void Set(object target, object? value)
    {
        if (_writtenField is null)
            _property!.SetValue(target, value);
        else
            _writtenField.SetValue(target, value);
    }

    private static FieldInfo? FieldBehind(PropertyInfo property, MethodInfo accessor) =>
        !accessor.IsVirtual && accessor.IsDefined(typeof(CompilerGeneratedAttribute), inherit: false)
            ? property.DeclaringType!.GetField($"<{property.Name}>k__BackingField", BindingFlags.Instance | BindingFlags.NonPublic)
            : null;

    private static bool IsNeverNull(MemberInfo member)
    {
        var context = new NullabilityInfoContext();
        return (member is FieldInfo field ? context.Create(field) : context.Create((PropertyInfo)member)).WriteState == NullabilityState.NotNull;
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
