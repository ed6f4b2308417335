using System.Collections;
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The first thing that a player sees: up from the first frame until the first location is ready.</summary>
public sealed class LoadingScreenController : ScreenLoaderBase
{
    private const float TipsUpdateRateInSec = 3;

    /// <summary>The template of the small world behind the screen.</summary>
    [Authored] private string _scenery = "";

    [Authored] private RawImage _picture;

    /// <summary>Hides the picture until it is there.</summary>
    [Authored] private AlphaAnimation _curtain;

    private SceneObject? _background;
    private LoadingPhotograph _photograph = null!;
    private float _sinceTip = TipsUpdateRateInSec;
    private int _completed;
    private int _total;

    /// <summary>The bar needs at least 30 seconds for its whole length, however many steps end at once.</summary>
    protected override float MaxProgressLerpDelta => Stage.Time.Delta / Math.Max(1, Stage.Time.TargetRate);

    public override void Show()
    {
        base.Show();
        if (_background is null && !_picture.Owner.ActiveSelf)
            Run(RaiseCurtain());
    }

    public override void Hide()
    {
        base.Hide();
        if (_background?.Get<LoadingScreenBackgroundController>()?.Photograph is { } photograph)
            _ = _photograph.KeepAsync(photograph);
        RemoveBackground();
        _picture.Owner.SetActive(false);
        _picture.Texture = null;
    }

    /// <summary>The progress of another account is loaded.</summary>
    public void ShowReloadProgress() => Show();

    /// <summary>So many steps of the start are done. Fewer than before, or another total, begin the bar anew.</summary>
    public void SetStep(int taskCompleted, int taskTotal)
    {
        if (taskTotal != _total || taskCompleted < _completed)
            ResetProgress(autoIncrement: false);
        (_completed, _total) = (taskCompleted, taskTotal);
        SetProgress((float)taskCompleted / taskTotal);
        RefreshSupportInfo();
    }

    /// <param name="progress">Within the present step: the bar glides on to that step's end.</param>
    public override void SetProgress(float progress)
    {
        Progress = Math.Clamp((_completed + 1f) / _total, 0, 1);
        CurrentProgress = Math.Clamp((_completed + progress) / _total, 0, 1);
    }

    protected override void OnStart() => Show();

    protected override void OnDestroy() => RemoveBackground();

    private void RemoveBackground()
    {
        _background?.Destroy();
        _background = null;
    }

    /// <summary>Making the picture takes a moment. The player sees that the game starts before that.</summary>
    private IEnumerator RaiseCurtain()
    {
        _curtain.SetAlpha(1);
        _photograph = new LoadingPhotograph(Stage);
        Task<Texture?>? last = null;
        var size = Vector2.Zero;
        do
        {
            if (size != Stage.Screen.Size && LoadingScreenBackgroundController.IsPhotograph(Stage))
                last = _photograph.FindAsync();
            size = Stage.Screen.Size;
            yield return Wait.FrameEnd;
            yield return null;
        }
        while (last is { IsCompleted: false } || Stage.Display is OpeningWindow { IsShown: false });
        if (last?.Result is { } picture)
        {
            _picture.Texture = picture;
            _picture.Owner.SetActive(true);
        }
        else
        {
            _background = Stage.Assets.Load<SceneObject>(_scenery)?.Copy();
            _background?.Get<LoadingScreenBackgroundController>()?.Init(_picture);
        }

        _curtain.Play();
    }

    protected override void OnShownUpdate()
    {
        if (Manager is not { SystemLoadingInfo.LoadingProgressTerms: { Count: > 0 } terms, IsAppCrashed: false })
            return;
        _sinceTip += Stage.Time.Delta;
        if (_sinceTip < TipsUpdateRateInSec)
            return;
        _sinceTip = 0;
        SetProgressTerm(terms[Stage.Random.Next(0, terms.Count)]);
    }
}
