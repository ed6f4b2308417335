using System.Collections.Concurrent;
using System.Reflection;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Assets;

/// <summary>What one assembly offers to content. It is looked through once.</summary>
internal sealed class AssemblyCatalog
{
    private const BindingFlags Methods =
        BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Assembly, AssemblyCatalog> Known = new();

    private AssemblyCatalog(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
        {
            if (!type.IsAbstract && type.IsSubclassOf(typeof(Component)))
                Components.Add(type);
            else if (!type.IsAbstract && type.IsSubclassOf(typeof(TemplateElement)))
                Elements.Add(type);
            else if (!type.IsAbstract && type.IsDefined(typeof(AuthoredAttribute)))
                Data.Add(type);
            if ((type.IsClass || type.IsValueType) && !type.ContainsGenericParameters && !type.IsSubclassOf(typeof(Component)))
                AddMethods(type);
        }
    }

    public List<Type> Components { get; } = [];

    public List<Type> Elements { get; } = [];

    /// <summary>Classes and structures whose values templates write as elements.</summary>
    public List<Type> Data { get; } = [];

    public List<(string Name, MethodInfo Method)> Recipes { get; } = [];

    public List<(AssetFileAttribute File, MethodInfo Read)> Files { get; } = [];

    public List<MethodInfo> Parsers { get; } = [];

    public static AssemblyCatalog Of(Assembly assembly) => Known.GetOrAdd(assembly, static a => new AssemblyCatalog(a));

    private void AddMethods(Type type)
    {
        foreach (var method in type.GetMethods(Methods))
        {
            if (method.CustomAttributes is not IReadOnlyCollection<CustomAttributeData> { Count: > 0 })
                continue;
            if (method.GetCustomAttribute<RecipeAttribute>() is { } recipe)
                Recipes.Add((recipe.Name, method));
            foreach (var file in method.GetCustomAttributes<AssetFileAttribute>())
                Files.Add((file, method));
            if (method.IsDefined(typeof(ValueParserAttribute)))
                Parsers.Add(method);
        }
    }
}
