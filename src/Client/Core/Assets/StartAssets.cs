using Murvel.Platform.Stages;

namespace Murvel.Client.Core;

/// <summary>
/// Remembers which meshes, textures and sounds a start needed, so that the next one builds them while it talks to the server.
/// </summary>
internal static class StartAssets
{
    public static void Prepare(Stage stage) => WithFile(stage, path =>
    {
        if (File.Exists(path))
            stage.Assets.Prepare(File.ReadAllLines(path));
    });

    public static void Remember(Stage stage) => WithFile(stage, path => File.WriteAllLines(path, stage.Assets.Preparable));

    private static void WithFile(Stage stage, Action<string> use)
    {
        try
        {
            use(Path.Combine(stage.Folders.Persistent, "start_assets.txt"));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            stage.Log.Warning($"The list of the start's assets can't be used: {e.Message}");
        }
    }
}
