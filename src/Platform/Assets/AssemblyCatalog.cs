/*
 * Collects what an assembly contributes to content: types that templates can name, recipes, file
 * readers and value parsers. Of makes the catalog when an assembly is first asked for and keeps it
 * in a static dictionary. It is filled in one of two ways: by the index class that an attribute of
 * the assembly names, which calls the public Add methods, or by reflection in LookThrough and
 * AddMethods. Both ways end in the same lists.
 */
using System.Collections.Concurrent;
using System.Reflection;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Assets;

/// <summary>What one assembly offers to content.</summary>
public sealed class AssemblyCatalog
{
    /// <summary>
    /// Marked methods may be private, but they must be static and declared by the class itself.
    /// </summary>
    private const BindingFlags Methods =
        BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Assembly, AssemblyCatalog> Known = new();

    private readonly Assembly _assembly;

    private AssemblyCatalog(Assembly assembly) => _assembly = assembly;

    internal List<(string Name, string FullName, Type Type)> Components { get; } = [];

    internal List<(string Name, Type Type)> Elements { get; } = [];

    /// <summary>Classes and structures whose values templates write as elements.</summary>
    internal List<(string Name, Type Type)> Data { get; } = [];

    internal List<Recipe> Recipes { get; } = [];

    internal List<(AssetFileAttribute File, MarkedMethod Read)> Files { get; } = [];

    internal List<MarkedMethod> Parsers { get; } = [];

    public void AddComponent(string name, string fullName, Type type) => Components.Add((name, fullName, type));

    public void AddElement(string name, Type type) => Elements.Add((name, type));

    public void AddData(string name, Type type) => Data.Add((name, type));

    public void AddRecipe(string name, Type result, Type owner, string method, params Type[] parameters) =>
        Recipes.Add(new Recipe(name, Find(result, owner, method, parameters)));

    public void AddFile(string folder, string extension, Type result, Type owner, string method, params Type[] parameters) =>
        Files.Add((new AssetFileAttribute(folder, extension), Find(result, owner, method, parameters)));

    public void AddParser(Type result, Type owner, string method, params Type[] parameters) =>
        Parsers.Add(Find(result, owner, method, parameters));

    /// <summary>A class that the index may not name itself.</summary>
    public Type Find(string fullName) => _assembly.GetType(fullName, throwOnError: true)!;

    /// <summary>Reads the assembly's index. One that the compiler gave none is looked through.</summary>
    internal static AssemblyCatalog Of(Assembly assembly) => Known.GetOrAdd(assembly, static assembly =>
    {
        // Threads that ask at the same time may each run this, but GetOrAdd stores one catalog and
        // gives it to all of them.
        var catalog = new AssemblyCatalog(assembly);
        if (assembly.GetCustomAttribute<ContentIndexAttribute>() is { } index)
            ((IContentIndex)Activator.CreateInstance(index.Index)!).Fill(catalog);
        else
            catalog.LookThrough(assembly.GetTypes());
        return catalog;
    });

    /// <summary>
    /// The lookup is passed on as a lambda, so filling a catalog from an index doesn't search for
    /// the method yet. The parameter types choose among overloads.
    /// </summary>
    private static MarkedMethod Find(Type result, Type owner, string method, Type[] parameters) =>
        new(result, () => owner.GetMethod(method, Methods, parameters)!);

    private void LookThrough(Type[] types)
    {
        foreach (var type in types)
        {
            // The first match wins, so a type lands in one of the three lists at most: a component
            // that is also marked as authored is listed as a component.
            if (!type.IsAbstract && type.IsSubclassOf(typeof(Component)))
                AddComponent(type.Name, type.FullName!, type);
            else if (!type.IsAbstract && type.IsSubclassOf(typeof(TemplateElement)))
                AddElement(type.Name, type);
            else if (!type.IsAbstract && type.IsDefined(typeof(AuthoredAttribute)))
                AddData(type.Name, type);
            // Abstract classes aren't left out here, because reflection sees static classes as
            // abstract and they may hold marked methods. Open generic types are skipped, since
            // their methods can't be called without type arguments.
            if ((type.IsClass || type.IsValueType) && !type.ContainsGenericParameters && !type.IsSubclassOf(typeof(Component)))
                AddMethods(type);
        }
    }

    private void AddMethods(Type type)
    {
        foreach (var method in type.GetMethods(Methods))
        {
            // Counting the attribute data creates no attribute objects, which spares the three
            // lookups below for methods without any. If the collection is of another kind, the
            // pattern fails and the lookups decide.
            if (method.CustomAttributes is IReadOnlyCollection<CustomAttributeData> { Count: 0 })
                continue;
            if (method.GetCustomAttribute<RecipeAttribute>() is { } recipe)
                Recipes.Add(new Recipe(recipe.Name, new MarkedMethod(method)));
            // The attribute may be repeated, so one method can be entered for several folders or
            // extensions.
            foreach (var file in method.GetCustomAttributes<AssetFileAttribute>())
                Files.Add((file, new MarkedMethod(method)));
            if (method.IsDefined(typeof(ValueParserAttribute)))
                Parsers.Add(new MarkedMethod(method));
        }
    }
}
