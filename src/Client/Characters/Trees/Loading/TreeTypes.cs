using System.Collections.Frozen;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The classes of tasks and variables, by the names that tree data gives them.</summary>
public static class TreeTypes
{
    private static readonly FrozenDictionary<string, Type> ByName = new[] { typeof(BehaviorTask).Assembly, typeof(TreeTypes).Assembly }
        .SelectMany(static assembly => assembly.GetExportedTypes())
        .Where(static type => !type.IsAbstract && (IsTask(type) || IsVariable(type)))
        .ToFrozenDictionary(NameOf);

    public static IEnumerable<Type> All => ByName.Values;

    public static Type? Find(string name) => ByName.GetValueOrDefault(name);

    public static bool IsTask(Type type) => type.IsAssignableTo(typeof(BehaviorTask));

    public static bool IsVariable(Type type) => type.IsAssignableTo(typeof(SharedVariable));

    /// <summary>The data has namespaces of its own, so that a class can move to another folder.</summary>
    public static string NameOf(Type type) => type switch
    {
        _ when type.Assembly == typeof(TreeTypes).Assembly => "BehBrk.",
        _ when IsVariable(type) => "BehVar.",
        _ when type.Namespace == typeof(Platform.Behaviors.Values.SetDouble).Namespace => "BehTask.Basic.Math.",
        _ => "BehTask.",
    } + type.Name;

    /// <summary>The type of the items of an array or list; null for anything else.</summary>
    public static Type? ItemTypeOf(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GenericTypeArguments[0] : type.GetElementType();
}
