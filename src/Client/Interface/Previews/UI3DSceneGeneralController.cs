using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>A stage for any one model, such as a building or a murvel.</summary>
public sealed class UI3DSceneGeneralController : UI3DSceneBase
{
    [Authored] private SceneObject _prefabPlacer;

    /// <summary>Off for a stage whose camera stays where its template put it.</summary>
    [Authored] private bool _framesModel = true;

    [NotAuthored]
    public SceneObject? PrefabObject { get; private set; }

    public static UI3DSceneGeneralController Create(GameManager manager, RenderTextureImage image) =>
        Create<UI3DSceneGeneralController>(manager, "previews/Model", image);

    /// <summary>Takes the place of the model that was there. Call it after <see cref="UI3DSceneBase.Show"/>.</summary>
    public void SpawnPrefab(string prefabPath)
    {
        PrefabObject?.DestroyNow();
        PrefabObject = Spawn(prefabPath, _prefabPlacer);
        if (PrefabObject is not null && _framesModel)
            Frame(PrefabObject);
    }
}
