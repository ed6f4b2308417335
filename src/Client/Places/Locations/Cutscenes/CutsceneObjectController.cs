using Murvel.Client.Core;
using Murvel.Client.Story;
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Model.Story;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Decor whose tree plays timelines. While one runs the HUD is away, and its own camera, if any, takes over.</summary>
public sealed class CutsceneObjectController : BehaviourObjectController
{
    [Authored] private TimelineDirector _director;

    /// <summary>Inactive until it is needed; it brings its own listener.</summary>
    [Authored] private Camera? _cutsceneCamera;

    /// <summary>Covers the screen for a fade.</summary>
    [Authored] private CanvasGroup? _fadeCanvasGroup;

    private CutsceneObjectDescription? _cutscenes;
    private bool _isCutsceneCameraActive;

    public SceneObject? TransitionCamera { get; set; }

    [NotAuthored] public bool IsSkipInitiated { get; private set; }

    private BattleUiContainer Ui => BattleController.BattleUiController.Container;

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        var description = location.References.CutsceneObjects.GetValueOrDefault(view.Id);
        if (FindFault(description) is { } fault)
        {
            Stage.Log.Error($"CutsceneObjectController: cutscene_object_id \"{view.Id}\" {fault}", this);
            return;
        }

        _cutscenes = description;
        Listen(_director, nameof(_director.Played), () => SetCutsceneCamera(true));
        Listen(_director, nameof(_director.Stopped), () => SetCutsceneCamera(false));
        if (_cutsceneCamera is not null)
            battleController.RegisterCutsceneCamera(_cutsceneCamera, true);
    }

    public override void Dispose()
    {
        // One that is removed in the middle of its scene must not take the HUD and the camera with it.
        if (_isCutsceneCameraActive)
            SetCutsceneCamera(false);
        if (_cutsceneCamera is not null)
            BattleController.RegisterCutsceneCamera(_cutsceneCamera, false);
        base.Dispose();
    }

    /// <summary>The tree that plays it stands still with the game, and so does the picture.</summary>
    protected override void OnUpdate() => _director.IsHeld = IsInited && GameManager.Engine is { IsPaused: true };

    /// <param name="cutsceneId">Ignored by an object that has only its first timeline.</param>
    public bool Play(string cutsceneId)
    {
        if (_cutscenes is null || GameManager.GameSceneManager.IsLevelLoading())
            return false;

        var cutscene = _cutscenes.Cutscenes?.GetValueOrDefault(cutsceneId);
        if (_cutscenes.Cutscenes is not null && cutscene is null)
        {
            Stage.Log.Error(
                $"CutsceneObjectController:  cutscene_object_id \"{View.Id}\" error. Cutscene \"{cutsceneId}\" is not exists", this);
            return false;
        }

        IsSkipInitiated = false;
        _director.Play(_director.Timelines[cutscene?.PlayableAssetIndex ?? 0]);
        return true;
    }

    public void SetCutsceneCamera(bool enable)
    {
        if (!IsInited || !BattleController.Inited)
            return;

        _isCutsceneCameraActive = enable;
        if (_cutsceneCamera is { } own)
        {
            own.Owner.SetActive(enable);
            Ui.CharacterMarkers.SetCutsceneCamera(enable ? own : null);
            BattleController.CameraSystemController.SetCutSceneCameraActive(own, enable);
        }

        // A fade may end while another object's camera is at work.
        var camera = BattleController.CameraSystemController;
        BattleController.BattleUiController.SetCutsceneEnabledUi(!enable && camera.CurrentCamera == camera.LocationCamera);
        if (enable)
            return;
        AllowSkippingCutscene(false);
    }

    public void AllowSkippingCutscene(bool enable) => Ui.SkipCutsceneController.SetSkipTarget(enable ? SkipCutscene : null);

    public void SkipCutscene()
    {
        _director.Time = _director.Duration;
        _director.Evaluate();
        IsSkipInitiated = true;
    }

    /// <summary>Blacks the screen out ahead of the fade, so that the scene doesn't flash up between a window and it.</summary>
    /// <param name="afterVideo">Not now, but when the video that plays is closed.</param>
    public void BrkSetCutsceneCameraFadeAfterCustomizationCrutch(bool afterVideo)
    {
        if (afterVideo && GameManager.DialogsManager.GetFullscreenDialog() is VideoPlayerDialog video)
            video.AddOnHideCallback(CoverScreen);
        else
            CoverScreen();
    }

    private void CoverScreen()
    {
        if (_fadeCanvasGroup is null)
            return;

        _fadeCanvasGroup.Alpha = 1;
        SetCutsceneCamera(true);
    }

    private string? FindFault(CutsceneObjectDescription? description)
    {
        var count = _director.Timelines.Count;
        if (description is null)
            return "not found";
        if (description.Cutscenes is not { } cutscenes)
            return count == 0 ? "validation error. No default cutscene on cutscene object" : null;

        var indices = cutscenes.Values.Select(static cutscene => cutscene.PlayableAssetIndex).ToList();
        return indices.Exists(index => index < 0 || index >= count)
            ? $"validation error. Not all playable assets exists. Given values: [{string.Join(',', indices)}]. Possible range: [0..{count})"
            : null;
    }
}
