using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>A stage for any one model, such as a building or a murvel.</summary>
public sealed class UI3DSceneGeneralController : UI3DSceneBase
{
    [Authored] private SceneObject _prefabPlacer;

    /// <summary>Off for a stage whose model stays where its template puts it.</summary>
    [Authored] private bool _framesModel = true;

    /// <summary>Narrow screens get the wider of two angles. Off for a stage whose template sets its camera's.</summary>
    [Authored] private bool _changeFovBasedOnScreenAspect;
    [Authored] private float _4x3Aspect = 1.333f;

    /// <summary>Degrees.</summary>
    [Authored] private float _4x3Fov = 63;
    [Authored] private float _21x9Fov = 61.5f;

    [NotAuthored]
    public SceneObject? PrefabObject { get; private set; }

    public static UI3DSceneGeneralController Create(GameManager manager, RenderTextureImage image) =>
        Create<UI3DSceneGeneralController>(manager, "previews/Model", image);

    protected override void OnEnable()
    {
        if (_changeFovBasedOnScreenAspect)
            Camera.FieldOfView = float.Lerp(_21x9Fov, _4x3Fov, Math.Clamp(_4x3Aspect / Stage.Screen.Aspect, 0, 1));
    }

    /// <summary>Takes the place of the model that was there. Call it after <see cref="UI3DSceneBase.Show"/>.</summary>
    public void SpawnPrefab(string prefabPath)
    {
        PrefabObject?.DestroyNow();
        PrefabObject = Spawn(prefabPath, _prefabPlacer);
        if (PrefabObject is not null && _framesModel)
            Frame(PrefabObject);
    }
}
