using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Platform.Input;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>Scrolls the levels, and shows at their end the next special one that is still out of sight. A click leads there.</summary>
public sealed class NexusPanelProgressBarScroll : ControllerBase
{
    [Authored] private ScrollView _scroll;
    [Authored] private Button _awardItemButton;
    [Authored] private Image _awardIcon;
    [Authored] private Text _awardTier;

    /// <summary>Shares of the whole way a second.</summary>
    [Authored] private float _scrollSpeed = 1.5f;

    private List<NexusPanelProgressBarItem> _specialAwards = [];
    private NexusPanelProgressBarItem? _currentSpecialAward;

    /// <param name="specialAwards">Those above the current level, in their order.</param>
    public void Show(List<NexusPanelProgressBarItem> specialAwards, NexusPanelProgressBarItem current)
    {
        (_specialAwards, _currentSpecialAward) = (specialAwards, null);
        ListenWhileShown(_awardItemButton, nameof(Button.Clicked), OnSpecialAwardClick);
        Run(Begin(current));
    }

    public void Hide()
    {
        EndListeningWhileShown();
        StopAll();
        _specialAwards = [];
    }

    protected override void OnLateUpdate()
    {
        var edge = _scroll.Viewport.ScreenArea().Max.X;
        NexusPanelProgressBarItem? ahead = null;
        foreach (var item in _specialAwards)
            ahead ??= ((Rect)item.Transform).ScreenArea().Center.X > edge ? item : null;
        _awardItemButton.Owner.SetActive(ahead is not null);
        if (ahead != _currentSpecialAward && ahead?.Level is { } level)
        {
            _awardIcon.ShowSprite(NexusPanelProgressBarItem.IconOf(level));
            _awardTier.Value = level.LevelStr;
        }

        _currentSpecialAward = ahead;
    }

    private IEnumerator Begin(NexusPanelProgressBarItem current)
    {
        // The window has its size only once it is laid out.
        yield return null;
        Stage.Ui.RebuildAll();
        _scroll.StopMovement();
        _scroll.NormalizedPosition = new Vector2(GetNormalizedPosition(current), 0);
    }

    /// <summary>The further on a level is, the more of those before it stay in sight.</summary>
    private float GetNormalizedPosition(NexusPanelProgressBarItem item)
    {
        var (width, spacing) = (((Rect)item.Transform).Size.X, item.Owner.Parent?.Get<RowLayout>()?.Spacing ?? 0);
        var index = (item.Level?.Level ?? 1) - 1;
        return Math.Clamp((1.5f * width + spacing) / _scroll.Content!.Size.X * index - 0.02f, 0, 1);
    }

    private void OnSpecialAwardClick()
    {
        StopAll();
        if (_currentSpecialAward is not null)
            Run(SmoothScrollTo(GetNormalizedPosition(_currentSpecialAward)));
    }

    /// <summary>A press anywhere gives the bar back to the player.</summary>
    private IEnumerator SmoothScrollTo(float target)
    {
        for (var at = _scroll.NormalizedPosition.X; at != target;)
        {
            var step = Stage.Time.Delta * _scrollSpeed;
            at = Math.Clamp(target, at - step, at + step);
            _scroll.NormalizedPosition = new Vector2(at, 0);
            yield return null;
            if (Stage.Input.Pressed(MouseButton.Left))
                yield break;
        }
    }
}
