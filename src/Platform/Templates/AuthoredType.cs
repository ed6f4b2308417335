using System.Collections.Concurrent;
using System.Reflection;

namespace Murvel.Platform.Templates;

/// <summary>The members of a class that templates set and copies receive, those of its base classes first.</summary>
internal sealed class AuthoredType
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, AuthoredType> Known = new();

    private readonly bool _isData;

    private AuthoredType(Type type)
    {
        var own = type.GetProperties(Declared).Concat<MemberInfo>(type.GetFields(Declared)).Where(IsAuthored).ToList();
        if (type.BaseType is { } parent && parent != typeof(object) && parent != typeof(ValueType))
        {
            // An overridden property is one member, not two.
            var properties = own.OfType<PropertyInfo>().Select(static property => property.Name).ToHashSet();
            Members.AddRange(Of(parent).Members.Where(member => member.PropertyName is not { } name || !properties.Contains(name)));
        }
        Members.AddRange(own.Select(static member => new AuthoredMember(member)));
        _isData = type.IsDefined(typeof(AuthoredAttribute), inherit: true);
        Required = Members.FindAll(static member => member.IsRequired);
    }

    /// <summary>Those that were asked for.</summary>
    public static IEnumerable<Type> All => Known.Keys;

    public List<AuthoredMember> Members { get; } = [];

    public List<AuthoredMember> Required { get; }

    public static AuthoredType Of(Type type) => Known.GetOrAdd(type, static t => new AuthoredType(t));

    /// <summary>Whether a class or structure is data that templates write as elements.</summary>
    public static bool IsData(Type type) => Of(type)._isData;

    /// <summary>
    /// By its exact name, or by the name as attributes and ids write it: <c>title</c> for <c>_title</c> or <c>Title</c>. A class's
    /// own members go before those of its bases.
    /// </summary>
    public AuthoredMember? Find(string name)
    {
        AuthoredMember? best = null;
        for (var i = Members.Count - 1; i >= 0; i--)
        {
            var member = Members[i];
            if (member.Name == name)
                return member;
            if (member.Name.AsSpan().TrimStart('_').Equals(name.AsSpan().TrimStart('_'), StringComparison.OrdinalIgnoreCase)
                && (best is null || (member.Name[0] == '_' && best.Name[0] != '_')))
                best = member;
        }
        return best;
    }

    /// <summary>The names as attributes write them.</summary>
    public IEnumerable<string> Spellings()
    {
        foreach (var member in Members)
        {
            var name = member.Name.TrimStart('_');
            yield return char.ToLowerInvariant(name[0]) + name[1..];
        }
    }

    private static bool IsAuthored(MemberInfo member)
    {
        if (member.IsDefined(typeof(NotAuthoredAttribute)))
            return false;
        var isMarked = member.IsDefined(typeof(AuthoredAttribute));
        return member switch
        {
            FieldInfo field => !field.IsInitOnly && (isMarked || field.IsPublic) && !field.FieldType.IsSubclassOf(typeof(Delegate)),
            PropertyInfo property => property.GetIndexParameters().Length == 0 && property.CanRead && property.CanWrite
                && (isMarked || (property.GetMethod!.IsPublic && property.SetMethod!.IsPublic))
                && !property.PropertyType.IsSubclassOf(typeof(Delegate)),
            _ => false,
        };
    }
}
