/*
 * Turns a type and an address into an asset by trying sources in a fixed order: templates for
 * objects and components, then recipes, asset files, settings and finally patterns. It keeps
 * nothing itself; AssetStore.Require calls Make when its cache has no entry, and stores the
 * result. A wrong address ends in a FormatException, and in a ReportedException where the store
 * shouldn't log the failure again.
 */
using System.Reflection;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Assets;

/// <summary>Makes the asset that an address names: a template, the result of a recipe, or what a file of the content holds.</summary>
internal sealed class AssetMaker(AssetStore store, RecipeWorkshop workshop)
{
    private Content Content => store.Content;

    /// <exception cref="FormatException">What is wrong with the address.</exception>
    public object? Make(Type type, string text)
    {
        if (type == typeof(SceneObject))
            return MakeTemplate(text);
        if (type.IsAssignableTo(typeof(Component)))
        {
            // Going through the store makes the component part of the same shared template that
            // others get for this address.
            var template = (SceneObject)store.Require(typeof(SceneObject), text);
            return template.Components.FirstOrDefault(type.IsInstanceOfType)
                ?? throw new FormatException($"the template '{text}' has no {type.Name}");
        }
        var address = Address.Parse(text);
        // Once a recipe has the path, it decides: a result of the wrong type throws and no file is
        // tried.
        if (Content.Types.FindRecipe(address.Path) is { } recipe)
        {
            return type.IsAssignableFrom(recipe.ResultType)
                ? workshop.Make(recipe, address, text, store)
                : throw new FormatException($"'{address.Path}' is a {recipe.ResultType.Name}, not a {type.Name}");
        }
        foreach (var (file, read) in Content.Types.FilesOf(type))
        {
            // Files are sought by the whole text, not by the parsed path.
            if (Content.FindFile(file.Folder, text, file.Extension) is { } path)
                return Read(read.Info, path);
        }
        if (Content.FindFile("settings", text, ".xml") is { } settings && AuthoredType.IsData(type))
            return Read(settings, file => SettingsReader.Read(type, file));
        if (Content.Types.FindPattern(text, type) is { } pattern)
            return pattern.Make(address, store);
        throw new FormatException(
            $"no {type.Name} at '{text}'{Spelling.Suggest(address.Path, Content.Types.RecipeNames)}");
    }

    private SceneObject MakeTemplate(string text)
    {
        var (templates, problems) = (store.Templates, new ProblemList());
        var made = templates.Build(Address.Parse(text), problems);
        store.Report(problems);
        if (made is not null)
            return made;
        // Problems found while building were reported above, so the message for them stays short.
        // Only when there are none and no file exists is the address itself blamed, with a
        // suggestion.
        throw problems.All.Count > 0 || templates.HasFile(text)
            ? new ReportedException($"the template '{text}' is broken")
            : new FormatException($"no template '{text}'{templates.Suggest(text)}");
    }

    private object? Read(MethodInfo method, string path)
    {
        // The type of the first parameter tells which kind of reader this is. The delegates return
        // object, so a reader has to return a reference type.
        if (method.GetParameters()[0].ParameterType == typeof(string))
            return method.CreateDelegate<Func<string, object?>>()(path);
        return Read(path, method.CreateDelegate<Func<ContentFile, object?>>());
    }

    private object? Read(string path, Func<ContentFile, object?> read)
    {
        var file = new ContentFile(path, store);
        var made = read(file);
        // Reported before the result is checked, so problems are told even when the file still
        // gave an asset.
        store.Report(file.Problems);
        return made ?? throw new ReportedException($"the file {file.Name} is broken");
    }
}
