/*
 * Loads a scene additively, finds the controller on its root object and lets that build the scene.
 * The caller runs Load, polls CheckCompleteLoading until it gives true, and only then calls Show.
 * OnShown and OnHidden are raised later, by routines that run on the scene manager.
 */
using System.Collections;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Scenes;

namespace Murvel.Client.Core;

/// <summary>A scene with a root object, whose controller builds it and takes it down.</summary>
public abstract class RootedSceneModel<TController>(GameManager manager, SceneDescription description) : SceneModel(description)
    where TController : Component, ISceneController
{
    private SceneOperation? _loader;
    private TController? _controller;

    public override ISceneController? SceneController => _controller;

    public override void Load()
    {
        Progress = 0;
        _loader = manager.Stage.Scenes.Load(Description.SceneName, SceneMode.Additive);
    }

    public override bool CheckCompleteLoading()
    {
        Progress = _loader?.Progress ?? 0;
        return _loader is { IsDone: true };
    }

    public override void Show()
    {
        var root = _loader?.Scene?.Roots.FirstOrDefault(root => root.Name == Description.RootObjectName);
        // From here CheckCompleteLoading gives false again until the next Load.
        _loader = null;
        _controller = root?.Get<TController>()
            ?? throw new InvalidOperationException($"Scene {Description.SceneName} has no root '{Description.RootObjectName}'");
        // Subscribed before Init, since the controller may raise OnInited within that call.
        _controller.OnInited += HandleInited;
        _controller.Init(manager);
    }

    public override void Hide()
    {
        Dispose();
        manager.GameSceneManager.Run(Unload());
    }

    public override void Dispose()
    {
        _controller?.Dispose();
        // Cleared so that a second Dispose does nothing; after Hide, SceneController is therefore
        // null while the scene still unloads.
        _controller = null;
    }

    private void HandleInited()
    {
        _controller?.OnInited -= HandleInited;
        manager.GameSceneManager.Run(ShowAtFrameEnd());
    }

    private IEnumerator ShowAtFrameEnd()
    {
        yield return Wait.FrameEnd;
        CallShow();
    }

    private IEnumerator Unload()
    {
        // Comes before the yield, so the save is asked for before the unloading starts.
        manager.Player?.DemandingSave.SetLogicSave();
        yield return manager.Stage.Scenes.Unload(Description.SceneName);
        CallHide();
    }
}
