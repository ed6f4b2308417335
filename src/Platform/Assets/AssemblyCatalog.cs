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

    private const int TypesPerCore = 1500;

    private static readonly ConcurrentDictionary<Assembly, AssemblyCatalog> Known = new();

    private AssemblyCatalog(Assembly assembly)
    {
        // The first picture waits for this.
        var parts = assembly.GetTypes().Chunk(TypesPerCore).Select(static types => Task.Run(() => new AssemblyCatalog(types))).ToArray();
        foreach (var part in parts.Select(static part => part.GetAwaiter().GetResult()))
        {
            Components.AddRange(part.Components);
            Elements.AddRange(part.Elements);
            Data.AddRange(part.Data);
            Recipes.AddRange(part.Recipes);
            Files.AddRange(part.Files);
            Parsers.AddRange(part.Parsers);
        }
    }

    private AssemblyCatalog(Type[] types)
    {
        foreach (var type in types)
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
            if (method.CustomAttributes is IReadOnlyCollection<CustomAttributeData> { Count: 0 })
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
