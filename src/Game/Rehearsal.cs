using Murvel.Platform.Assets;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Game;

/// <summary>
/// Whatever a program does for the first time takes long, since its code and types have still to be made ready. So another core builds some
/// templates on a stage that nobody sees, while this one opens the window; then the game builds them at once.
/// </summary>
internal static class Rehearsal
{
    private static readonly string[] Templates = ["GameInterface", "scenes/battle"];

    /// <summary>Errors are left to the game, which will meet them, too.</summary>
    public static void Begin(Content content) => Task.Run(() =>
    {
        var stage = new Stage(content);
        foreach (var template in Templates)
            stage.Assets.Load<SceneObject>(template);
    });
}
