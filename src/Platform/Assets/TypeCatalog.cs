/*
 * Merges the catalogs of several assemblies into one set of lookup tables. The constructor does
 * all the writing, and afterwards the tables are only read, which lets Content.ReadAhead query
 * them from several threads without a lock. When names clash, the later assembly wins for
 * components, elements, exact recipes and parsers, while data classes, patterns and file kinds are
 * all kept. Content lists the platform's assembly first, so others can replace its entries.
 */
using System.Reflection;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Assets;

/// <summary>The classes and marked methods that content can name, out of several assemblies.</summary>
internal sealed class TypeCatalog
{
    /// <summary>
    /// Holds each class twice, under its short and its full name.
    /// </summary>
    private readonly Dictionary<string, Type> _components = [];
    private readonly Dictionary<string, string> _namesakes = [];
    private readonly Dictionary<string, Type> _elements = [];
    private readonly Dictionary<string, List<Type>> _data = [];
    private readonly Dictionary<string, Recipe> _recipes = [];
    /// <summary>
    /// A list, because patterns must be tried one by one.
    /// </summary>
    private readonly List<Recipe> _patterns = [];
    private readonly List<(AssetFileAttribute File, MarkedMethod Read)> _files = [];
    private readonly Dictionary<Type, MarkedMethod> _parsers = [];

    public TypeCatalog(IEnumerable<Assembly> assemblies)
    {
        foreach (var assembly in assemblies.Distinct())
        {
            var found = AssemblyCatalog.Of(assembly);
            foreach (var (name, fullName, type) in found.Components)
            {
                // Must look before the next lines overwrite the entry. With A.Door and then
                // B.Door, Door means B.Door, the note says "A.Door or B.Door", and both full names
                // still work.
                if (_components.TryGetValue(name, out var other))
                    _namesakes[name] = $"{other.FullName} or {fullName}";
                _components[name] = type;
                _components[fullName] = type;
            }
            // The key is what TemplateElement.NameOf makes of the listed name, so FindElement and
            // IsObject expect that form.
            foreach (var (name, type) in found.Elements)
                _elements[TemplateElement.NameOf(name)] = type;
            foreach (var (name, type) in found.Data)
            {
                // Classes may share a name here, since FindData chooses among them by the wanted
                // type.
                if (!_data.TryGetValue(name, out var namesakes))
                    _data.Add(name, namesakes = []);
                namesakes.Add(type);
            }
            foreach (var recipe in found.Recipes)
            {
                if (recipe.IsPattern)
                    _patterns.Add(recipe);
                else
                    _recipes[recipe.Name] = recipe;
            }
            _files.AddRange(found.Files);
            foreach (var method in found.Parsers)
                _parsers[method.Result] = method;
        }
    }

    /// <summary>
    /// A dot marks the full names, which are left out.
    /// </summary>
    public IEnumerable<string> ComponentNames => _components.Keys.Where(static name => !name.Contains('.'));

    public IEnumerable<string> ElementNames => _elements.Keys;

    /// <summary>
    /// Patterns are not among them.
    /// </summary>
    public IEnumerable<string> RecipeNames => _recipes.Keys;

    public IEnumerable<string> DataNames => _data.Keys;

    public Type? FindComponent(string name) => _components.GetValueOrDefault(name);

    /// <summary>The full names of component classes that share one, null when the name is clear.</summary>
    public string? FindNamesakes(string component) => _namesakes.GetValueOrDefault(component);

    public Type? FindElement(string name) => _elements.GetValueOrDefault(name);

    /// <summary>Whether an element of that name makes an object; the others are components and members.</summary>
    public bool IsObject(string element) => element == "Template" || _elements.ContainsKey(element);

    public Recipe? FindRecipe(string path) => _recipes.GetValueOrDefault(path);

    /// <summary>
    /// The first fitting pattern wins, in the order of the assemblies. One that matches the address
    /// but makes another type is passed over.
    /// </summary>
    public Recipe? FindPattern(string address, Type wanted) =>
        _patterns.Find(recipe => recipe.Matches(address) && wanted.IsAssignableFrom(recipe.ResultType));

    public IReadOnlyList<(AssetFileAttribute File, MarkedMethod Read)> Files => _files;

    public IEnumerable<(AssetFileAttribute File, MarkedMethod Read)> FilesOf(Type wanted) =>
        _files.Where(file => wanted.IsAssignableFrom(file.Read.Result));

    /// <summary>The class of that name which can stand where another one is wanted.</summary>
    public Type? FindData(string name, Type wanted) =>
        _data.GetValueOrDefault(name)?.Find(type => type.IsAssignableTo(wanted));

    /// <summary>
    /// Needs the exact type, not a base or nullable form of it. This is also where the method
    /// itself gets looked up.
    /// </summary>
    public MethodInfo? FindParser(Type type) => _parsers.GetValueOrDefault(type)?.Info;
}
