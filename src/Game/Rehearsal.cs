using System.Runtime.CompilerServices;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Platform.Assets;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Storage;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Game;

/// <summary>
/// Whatever a program does for the first time takes long, since its code and types have still to be made ready. So other cores read an empty
/// profile and build the start's templates, on a stage that nobody sees, before the game needs them; then it does the same at once.
/// </summary>
internal static class Rehearsal
{
    /// <summary>Errors are left to the game, which will meet them, too.</summary>
    public static void Begin(Content content, Folders folders)
    {
        Task.Run(static () => JsonToData.Deserealize<ProfileData>(new RawNode { { "player", new RawNode() } }));

        Task.Run(static () => TreeTypes.Find(""));

        // The native program's code is ready. It gains more from cores that are free for the rest of the start.
        if (!RuntimeFeature.IsDynamicCodeCompiled)
            return;
        Task.Run(() =>
        {
            var stage = new Stage(content);
            stage.Log.Written += static (_, _, _) => { };
            foreach (var template in StartAssets.ReadTemplates(folders))
                stage.Assets.Load<SceneObject>(template);
        });
    }
}
