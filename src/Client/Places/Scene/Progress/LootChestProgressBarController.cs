using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>A bar that floats over something while a timed action runs. It goes back to its pool when it is full.</summary>
public sealed class LootChestProgressBarController : PoolItemController
{
    [Authored] private Rect _root;
    [Authored] private Image _progressBarImage;
    [Authored] private FollowUi _followUi;

    private double _elapsedTime;
    private double _duration;
    private double _lastTs;
    private bool _inverted;

    /// <summary>Raised when it goes back to its pool, after which it belongs to whoever takes it next.</summary>
    public event Action? OnReleased;

    [NotAuthored]
    public bool IsPlaying { get; private set; }

    public void Init(GameManager manager, Camera camera)
    {
        InnerInit(manager);
        _followUi.Init(manager, camera);
    }

    /// <param name="target">What it follows.</param>
    /// <param name="duration">Seconds of the server's clock.</param>
    /// <param name="scale">Of its width.</param>
    /// <param name="offset">Pixels from the target.</param>
    /// <param name="elapsed">Seconds that have passed already.</param>
    /// <param name="inverted">It empties instead of filling.</param>
    public void Show(Transform target, double duration, float scale, Vector3 offset, double elapsed = 0, bool inverted = false)
    {
        (_duration, _elapsedTime, _inverted, _lastTs, IsPlaying) = (duration, elapsed, inverted, Manager!.TsNow.Now, true);
        _root.LocalScale = new Vector3(scale, 1, 1);
        _root.AnchoredPosition = new Vector2(offset.X, offset.Y);
        _root.Owner.SetActive(true);
        _followUi.Follow(target);
        OnUpdate();
    }

    public override void Prepare()
    {
        IsPlaying = false;
        _followUi.Stop();
        _root.Owner.SetActive(false);
        OnReleased?.Invoke();
        OnReleased = null;
    }

    protected override void OnUpdate()
    {
        if (!IsPlaying)
            return;

        var now = Manager!.TsNow.Now;
        _elapsedTime += now - _lastTs;
        _lastTs = now;
        if (_elapsedTime >= _duration)
            Dispose();
        else
            _progressBarImage.FillAmount = (float)(_inverted ? 1 - _elapsedTime / _duration : _elapsedTime / _duration);
    }
}
