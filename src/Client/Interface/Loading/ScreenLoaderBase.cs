using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A screen that covers the game while something loads, with a bar and a changing phrase.</summary>
public abstract class ScreenLoaderBase : ControllerBase
{
    private const string UsualTerm = "default_screen_loading";

    /// <summary>The bar never gets further than this on its own.</summary>
    private const float AutoIncrementEnd = 0.97f;

    private const int ReportTaps = 6;

    /// <summary>Seconds in which a bar that moves on its own would be full.</summary>
    private const float AutoIncrementTime = 75;

    [Authored] private SceneObject _root;
    [Authored] private Image _progressImage;
    [Authored] private Text _loadingLabel;
    [Authored] private GuidButtonController _supportInfo;

    /// <summary>Nothing to be seen: whoever supports the game tells where it is.</summary>
    [Authored] private Button _reportButton;

    private bool _autoIncrement;
    private int _reportTaps;

    [NotAuthored]
    public bool IsShow { get; private set; }

    /// <summary>Where the bar is heading, 0 to 1.</summary>
    [NotAuthored]
    public float Progress { get; protected set; }

    /// <summary>What the bar shows.</summary>
    [NotAuthored]
    public float CurrentProgress { get; protected set; }

    /// <summary>None until the start has got that far.</summary>
    protected GameManager? Manager { get; private set; }

    /// <summary>The most that the bar moves in a frame.</summary>
    protected virtual float MaxProgressLerpDelta => Stage.Time.Delta * 3;

    public virtual void Init(GameManager manager)
    {
        Manager = manager;
        _supportInfo.Init(manager);
        Listen(_reportButton, nameof(Button.Clicked), OnReportButtonClick);
    }

    public virtual void Show()
    {
        StopAll();
        if (!IsShow)
            Progress = CurrentProgress = 0;
        (IsShow, _reportTaps) = (true, 0);
        _root.SetActive(true);
        RefreshSupportInfo();
    }

    public virtual void Hide()
    {
        StopAll();
        _progressImage.FillAmount = 1;
        IsShow = false;
        _root.SetActive(false);
    }

    /// <summary>The player may have signed in since the screen came up.</summary>
    public void RefreshSupportInfo() => _supportInfo.RefreshPlayerSupportInfo();

    /// <summary>Shows a ready text, or the usual one.</summary>
    public void SetProgressText(string? text) => _loadingLabel.SetLocalizedText(text ?? UsualTerm.ToLocalized());

    public void SetProgressTerm(string? term) => _loadingLabel.Term = string.IsNullOrEmpty(term) ? UsualTerm : term;

    public virtual void SetProgress(float progress) => Progress = progress;

    /// <param name="autoIncrement">The bar creeps on while nobody reports progress.</param>
    public virtual void ResetProgress(bool autoIncrement)
    {
        _autoIncrement = autoIncrement;
        Progress = CurrentProgress = 0;
    }

    protected sealed override void OnUpdate()
    {
        if (!IsShow)
            return;
        OnShownUpdate();
        if (Progress < AutoIncrementEnd && _autoIncrement)
            Progress += Stage.Time.Delta / AutoIncrementTime;
        var gap = Progress - CurrentProgress;
        CurrentProgress = MathF.Abs(gap) <= MaxProgressLerpDelta ? Progress : CurrentProgress + MathF.Sign(gap) * MaxProgressLerpDelta;
        _progressImage.FillAmount = CurrentProgress;
    }

    private void OnReportButtonClick()
    {
        if (++_reportTaps % ReportTaps == 0)
            Manager?.DialogsManager.Get<BugReportDialog>()?.CreateReport();
    }

    protected virtual void OnShownUpdate()
    {
    }
}
