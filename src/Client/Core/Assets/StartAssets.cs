using Murvel.Platform.Assets;
using Murvel.Platform.Stages;
using Murvel.Platform.Storage;

namespace Murvel.Client.Core;

/// <summary>
/// Remembers what a start needed, so that the next one can build it on other cores: meshes, textures and sounds while it talks to the
/// server, and templates for practice.
/// </summary>
public static class StartAssets
{
    /// <summary>Of the templates, the game needs these at once.</summary>
    private const int FirstTemplates = 2;

    public static void Prepare(Stage stage)
    {
        if (Read(Assets(stage.Folders)) is { } addresses)
            stage.Assets.Prepare(addresses, Read(Pictures(stage.Folders)));
    }

    /// <summary>The templates that the last start loaded after its first picture, in their order.</summary>
    public static IEnumerable<string> ReadTemplates(Folders folders) => Read(Templates(folders)) ?? ["scenes/battle"];

    /// <summary>The classes whose members the last start's templates set.</summary>
    public static IReadOnlyCollection<string> ReadClasses(Folders folders) => Read(Classes(folders)) ?? [];

    public static void Remember(Stage stage)
    {
        try
        {
            File.WriteAllLines(Assets(stage.Folders), stage.Assets.Preparable);
            File.WriteAllLines(Classes(stage.Folders), Content.UsedClasses);
            File.WriteAllLines(Pictures(stage.Folders), stage.Assets.Painted);
            File.WriteAllLines(Templates(stage.Folders), stage.Assets.LoadedTemplates.Skip(FirstTemplates));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            stage.Log.Warning($"The lists of the start's assets can't be written: {e.Message}");
        }
    }

    private static string Assets(Folders folders) => Path.Combine(folders.Persistent, "start_assets.txt");

    private static string Classes(Folders folders) => Path.Combine(folders.Persistent, "start_classes.txt");

    private static string Pictures(Folders folders) => Path.Combine(folders.Persistent, "start_pictures.txt");

    private static string Templates(Folders folders) => Path.Combine(folders.Persistent, "start_templates.txt");

    /// <summary>None at the first start, or when the disk refuses: the start only takes longer.</summary>
    private static string[]? Read(string path)
    {
        try
        {
            return File.Exists(path) ? File.ReadAllLines(path) : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
