namespace Murvel.Client.Ui.Shop.PackDialogs;

/// <summary>
/// An endless band of cells, largest in the middle, that can be dragged or spun to an entry. It has only the cells that are seen, and
/// fills them anew as they come round.
/// </summary>
public sealed class ShopV2GachaScrollListAdapter : ControllerBase, IDragHandler
{
    private const int MinItemsToScroll = 15;
    private const float EdgeScale = 0.75f;
    private const float SnapSpeed = 10;

    private readonly List<(Rect Cell, CanvasGroup Fade)> _cells = [];

    [Authored] private SceneObject _itemTemplate;

    /// <summary>From the middle of one cell to that of the next.</summary>
    [Authored] private float _itemWidth = 150;

    /// <summary>Odd, and enough to reach both edges.</summary>
    [Authored] private int _visibleCount = 9;

    private int[] _shownElements = [];
    private Action<SceneObject, int>? _bind;
    private int _count;
    private bool _isDragged;
    private bool _isSpinning;

    /// <summary>The element in the middle; element i shows entry i modulo their number.</summary>
    private float _position;

    public int MiddleEntry => Wrap((int)MathF.Round(_position), _count);

    /// <param name="initCell">Is called once for each cell.</param>
    public void Init(Action<SceneObject> initCell)
    {
        for (var i = 0; i < _visibleCount; i++)
        {
            var cell = _itemTemplate.Copy(Owner);
            _cells.Add(((Rect)cell.Transform, cell.Get<CanvasGroup>() ?? cell.Add<CanvasGroup>()));
            initCell(cell);
        }
    }

    /// <param name="bind">Fills a cell with the entry of an index.</param>
    public void Show(int count, Action<SceneObject, int> bind, int startIndex = 0)
    {
        (_count, _bind, _shownElements) = (count, bind, [.. _cells.Select(static _ => int.MinValue)]);
        _cells.ForEach(cell => cell.Cell.Owner.SetActive(count > 0));
        JumpTo(Math.Max(0, startIndex));
    }

    public void JumpTo(int index)
    {
        StopSpin();
        MoveTo(index);
    }

    /// <summary>Steps for the caller's routine. Without an entry (-1) it makes whole turns.</summary>
    public IEnumerator SpinToItem(int index, float duration, Curve? curveOverride = null)
    {
        if (_count == 0)
            yield break;
        _isSpinning = true;
        var (from, offset) = (_position, index < 0 ? 0 : Wrap(index - MiddleEntry, _count));
        var to = MathF.Round(from) + offset + _count * (MinItemsToScroll / _count + 1);
        for (var time = 0f; time < duration && _isSpinning; time += Stage.Time.RealDelta)
        {
            MoveTo(float.Lerp(from, to, curveOverride?.At(time / duration) ?? 1 - MathF.Pow(1 - time / duration, 3)));
            yield return null;
        }

        if (_isSpinning)
            JumpTo((int)to);
    }

    public void StopSpin() => _isSpinning = _isDragged = false;

    public void OnDrag(PointerEvent pointer)
    {
        _isDragged = !_isSpinning;
        if (_isDragged)
            MoveTo(_position - pointer.Delta.X / (_itemWidth * Transform.Scale.X));
    }

    public void OnEndDrag(PointerEvent pointer) => _isDragged = false;

    protected override void OnUpdate()
    {
        var rest = MathF.Round(_position) - _position;
        if (!_isSpinning && !_isDragged && Math.Abs(rest) > 0.001f)
            MoveTo(_position + rest * Math.Min(1, SnapSpeed * Stage.Time.RealDelta));
    }

    private static int Wrap(int value, int count) => count == 0 ? 0 : (value % count + count) % count;

    private void MoveTo(float position)
    {
        _position = position;
        var reach = _cells.Count / 2;
        for (var i = -reach; i <= reach && _count > 0; i++)
        {
            var element = (int)MathF.Round(position) + i;
            var slot = Wrap(element, _cells.Count);
            var (cell, fade) = _cells[slot];
            if (_shownElements[slot] != element)
                _bind?.Invoke(cell.Owner, Wrap(_shownElements[slot] = element, _count));
            var distance = Math.Min(1, Math.Abs(element - position) / reach);
            cell.AnchoredPosition = new Vector2((element - position) * _itemWidth, 0);
            cell.LocalScale = new Vector3(float.Lerp(1, EdgeScale, distance));
            fade.Alpha = Math.Min(1, 2 - 2 * distance);
        }
    }
}
