using System.Collections;
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>An endless strip of rewards. The player can pull it along, and it can spin to one of them.</summary>
public sealed class GachaStrip : HudPart, IDragHandler
{
    /// <summary>The part of the way to the nearest cell that a strip at rest covers in a second.</summary>
    private const float SnapSpeed = 10;

    /// <summary>The share of its speed that a strip which was flung keeps in a second.</summary>
    private const float DecelerationRate = 0.865f;

    /// <summary>Cells a second below which it comes to rest.</summary>
    private const float SlowestGlide = 2;

    /// <summary>An odd number, enough to reach across.</summary>
    [Authored] private GachaRewardCell[] _cells;
    [Authored] private float _itemWidth = 150;
    [Authored] private int _minItemsToScroll = 15;

    /// <summary>The share of their size that cells lose towards the edge.</summary>
    [Authored] private float _shrinking;

    private IReadOnlyList<GachaOpenRewardItem> _rewardItems = [];

    /// <summary>The entry in the middle, counted on without end.</summary>
    private float _position;
    private float _lastPosition;

    /// <summary>Cells a second, while the player pulls it and afterwards.</summary>
    private float _speed;
    private int? _boundPosition;
    private bool _isSpinning;
    private bool _isDragged;

    public GachaOpenRewardItem? Centered => _rewardItems.Count == 0 ? null : EntryAt((int)MathF.Round(_position));

    /// <param name="rewards">They repeat.</param>
    /// <param name="startIndex">Of the one in the middle; negative for any.</param>
    public void Show(IEnumerable<GachaOpenRewardItem> rewards, int startIndex = -1)
    {
        (_rewardItems, _boundPosition, _isSpinning, _isDragged, _speed) = ([.. rewards], null, false, false, 0);

        // The middle of as many whole turns as make the strip long enough.
        var turns = _rewardItems.Count == 0 ? 0 : Math.Max(3, (10 + _rewardItems.Count - 1) / _rewardItems.Count);
        MoveTo(startIndex < 0 ? _rewardItems.Count * turns / 2 : startIndex);
    }

    /// <summary>Steps for the caller to run. For a target that isn't in the strip it makes whole turns.</summary>
    public IEnumerator SpinToItem(GachaOpenRewardItem? target, float duration, Curve? curve = null)
    {
        if (_rewardItems.Count == 0)
            yield break;

        var (count, start) = (_rewardItems.Count, (int)MathF.Round(_position));
        var offset = Enumerable.Range(0, count).FirstOrDefault(step => target is not null && EntryAt(start + step).Matches(target));
        var distance = offset + count * (_minItemsToScroll / count + 1);
        (_isSpinning, _speed) = (true, 0);
        for (var time = 0f; time < duration && _isSpinning; time += Stage.Time.RealDelta)
        {
            MoveTo(start + distance * (curve?.At(time / duration) ?? 1 - MathF.Pow(1 - time / duration, 3)));
            yield return null;
        }
        MoveTo(start + distance);
        StopSpin();
        Settle();
    }

    public void StopSpin() => _isSpinning = false;

    public void OnBeginDrag(PointerEvent pointer) => (_isDragged, _speed, _lastPosition) = (true, 0, _position);

    public void OnDrag(PointerEvent pointer)
    {
        if (!_isSpinning)
            MoveTo(_position - pointer.Delta.X / (_itemWidth * Transform.Scale.X));
    }

    public void OnEndDrag(PointerEvent pointer) => _isDragged = false;

    protected override void OnInit() => Array.ForEach(_cells, cell => cell.Init(Manager));

    protected override void OnUpdate()
    {
        var delta = Stage.Time.RealDelta;
        if (_isSpinning || delta <= 0)
            return;

        if (_isDragged)
        {
            _speed = float.Lerp(_speed, (_position - _lastPosition) / delta, Math.Min(1, delta * 10));
            _lastPosition = _position;
        }
        else if (MathF.Abs(_speed) > SlowestGlide)
        {
            MoveTo(_position + _speed * delta);
            _speed *= MathF.Pow(DecelerationRate, delta);
        }
        else
            Snap(delta);
    }

    private void Snap(float delta)
    {
        var gap = MathF.Round(_position) - _position;
        if (MathF.Abs(gap) > 0.001f)
            MoveTo(_position + gap * Math.Min(1, SnapSpeed * delta));
        else if (gap != 0)
        {
            MoveTo(MathF.Round(_position));
            Settle();
        }
    }

    private void Settle() => _cells[_cells.Length / 2].PlaySettled();

    private GachaOpenRewardItem EntryAt(int index) => _rewardItems[(index % _rewardItems.Count + _rewardItems.Count) % _rewardItems.Count];

    private void MoveTo(float position)
    {
        var (middle, half) = ((int)MathF.Round(_position = position), _cells.Length / 2);
        for (var i = 0; i < _cells.Length; i++)
        {
            _cells[i].Owner.SetActive(_rewardItems.Count > 0);
            if (middle != _boundPosition && _rewardItems.Count > 0)
                _cells[i].Show(EntryAt(middle + i - half));

            var away = middle + i - half - position;
            var edge = MathF.Abs(away) / half;
            ((Rect)_cells[i].Transform).AnchoredPosition = new Vector2(away * _itemWidth, 0);
            _cells[i].Transform.LocalScale = new Vector3(1 - _shrinking * edge);
            _cells[i].Get<CanvasGroup>()?.Alpha = Math.Clamp(2 - 2 * edge, 0, 1);
        }
        _boundPosition = middle;
    }
}
