using System.Collections;
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Ui;

/// <summary>
/// A scrolling list that has row objects only for what is seen, and fills them anew as others scroll in. Override
/// <see cref="UpdateViewsHolder"/> to show an item; call <see cref="ResetItems"/> when the items change.
/// </summary>
public abstract class RecyclingList<THolder> : ScrollView where THolder : ViewsHolder, new()
{
    /// <summary>Lines beyond each end of the view that exist already, so that keys can reach them.</summary>
    private const int Margin = 1;

    private readonly List<THolder> _visible = [];
    private readonly List<THolder> _spare = [];
    private readonly ItemSizes _lines = new();
    private Routine? _scrolling;
    private Vector2 _scrollEnd;
    private Vector2 _shownFor;
    private bool _isStale;

    /// <summary>The pattern of a row.</summary>
    [Authored]
    public SceneObject? ItemPrefab { get; set; }

    /// <summary>Length of an item along the list, unless <see cref="CollectItemsSizes"/> says otherwise.</summary>
    public float ItemSize { get; set; } = 64;

    /// <summary>Cells side by side in each line.</summary>
    public int Columns { get; set; } = 1;

    public Edges Padding { get; set; }

    public float Spacing { get; set; }

    [NotAuthored]
    public int ItemsCount { get; private set; }

    /// <summary>The rows that exist now, in the order of their items; at each end one may be outside the view.</summary>
    public IReadOnlyList<THolder> VisibleHolders => _visible;

    /// <summary>The row that shows an item, null while it has none.</summary>
    public THolder? HolderOf(int index) => _visible.Find(holder => holder.ItemIndex == index);

    /// <summary>Tells the list how many items there are now, and fills all rows anew.</summary>
    public void ResetItems(int count, bool keepPosition = false)
    {
        _scrolling?.Stop();
        _scrolling = null;
        ItemsCount = count;
        for (var i = _visible.Count - 1; i >= 0; i--)
            Release(i, -1);
        _lines.Reset((count + Columns - 1) / Columns, ItemSize);
        CollectItemsSizes(_lines);
        _lines.Arrange(Spacing);
        var content = Content ?? throw new InvalidOperationException($"the list {Owner.Path} has no content object");
        PlaceContent(content);
        if (!keepPosition)
            MoveContent(Vector2.Zero);
        StopMovement();
        Refill();
    }

    /// <summary>Fills the rows that are seen anew.</summary>
    public void Refresh()
    {
        foreach (var holder in _visible)
            UpdateViewsHolder(holder);
    }

    /// <summary>
    /// Brings an item to a place in the view: its point at the pivot (0 its start, 1 its end) goes to that part of the view.
    /// </summary>
    public void ScrollTo(int index, float viewportPosition = 0, float itemPivot = 0)
    {
        _scrolling?.Stop();
        StopMovement();
        MoveContent(PositionFor(index, viewportPosition, itemPivot));
        Refill();
    }

    /// <summary>The same over some seconds.</summary>
    public Routine SmoothScrollTo(int index, float duration, float viewportPosition = 0, float itemPivot = 0)
    {
        _scrolling?.Stop();
        StopMovement();
        _scrollEnd = PositionFor(index, viewportPosition, itemPivot);
        return _scrolling = Run(ScrollOver(_scrollEnd, duration));
    }

    /// <summary>A smooth scroll that is under way arrives at once.</summary>
    public void FinishScrolling()
    {
        if (_scrolling is null)
            return;
        _scrolling.Stop();
        _scrolling = null;
        MoveContent(_scrollEnd);
    }

    /// <summary>Gives lines sizes of their own, whenever the items are reset.</summary>
    protected virtual void CollectItemsSizes(ItemSizes sizes)
    {
    }

    /// <summary>Makes a row when there is none to use again.</summary>
    protected virtual THolder CreateViewsHolder(int itemIndex)
    {
        var prefab = ItemPrefab ?? throw new InvalidOperationException($"the list {Owner.Path} has no row to copy");
        var holder = new THolder { Root = (Rect)prefab.Copy(Content!.Owner).Transform };
        holder.CollectViews();
        return holder;
    }

    /// <summary>Shows the item at the holder's index.</summary>
    protected abstract void UpdateViewsHolder(THolder holder);

    /// <summary>The row is about to show another item, or none (-1).</summary>
    protected virtual void OnBeforeRecycleOrDisableViewsHolder(THolder holder, int newItemIndex)
    {
    }

    protected override void MoveContent(Vector2 position)
    {
        base.MoveContent(position);
        _isStale = true;
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (ItemsCount > 0 && (_isStale || _shownFor != Viewport.Size))
            Refill();
    }

    /// <summary>The direction of the list: 0 to the right, 1 down.</summary>
    private int Axis => Vertical ? 1 : 0;

    private void PlaceContent(Rect content)
    {
        var upperLeft = new Vector2(0, 1);
        content.AnchorMin = Vertical ? upperLeft : Vector2.Zero;
        content.AnchorMax = Vertical ? Vector2.One : upperLeft;
        content.Pivot = upperLeft;
        var size = Vector2.Zero;
        size[Axis] = _lines.Total + Padding.Along(Axis);
        content.SizeDelta = size;
    }

    private IEnumerator ScrollOver(Vector2 target, float duration)
    {
        var start = Content!.AnchoredPosition;
        for (var time = 0f; time < duration; time += Stage.Time.RealDelta)
        {
            var part = time / duration;
            MoveContent(Vector2.Lerp(start, target, part * part * (3 - 2 * part)));
            yield return null;
        }
        MoveContent(target);
        _scrolling = null;
    }

    private Vector2 PositionFor(int index, float viewportPosition, float itemPivot)
    {
        if (ItemsCount == 0)
            return Vector2.Zero;
        var line = Math.Clamp(index, 0, ItemsCount - 1) / Columns;
        var view = Viewport.Size[Axis];
        var offset = Padding.Before(Axis) + _lines.StartOf(line) + _lines[line] * itemPivot - view * viewportPosition;
        offset = Math.Clamp(offset, 0, Math.Max(0, _lines.Total + Padding.Along(Axis) - view));
        return Vertical ? new Vector2(Content!.AnchoredPosition.X, offset) : new Vector2(-offset, Content!.AnchoredPosition.Y);
    }

    private void Refill()
    {
        (_isStale, _shownFor) = (false, Viewport.Size);
        var position = Content!.AnchoredPosition;
        var start = (Vertical ? position.Y : -position.X) - Padding.Before(Axis);
        var first = Math.Max(0, _lines.IndexAt(start) - Margin) * Columns;
        var end = Math.Min(ItemsCount, (_lines.IndexAt(start + _shownFor[Axis]) + Margin + 1) * Columns);
        // Quick keys are ahead of the gliding list: they always find a next row.
        if (Goal is { } goal && _visible.Find(holder => goal.IsWithin(holder.Root.Owner)) is { } chosen)
        {
            var line = chosen.ItemIndex / Columns;
            first = Math.Min(first, Math.Max(0, line - Margin) * Columns);
            end = Math.Min(ItemsCount, Math.Max(end, (line + Margin + 1) * Columns));
        }
        if (ItemsCount == 0)
            end = 0;
        var free = 0;
        for (var i = _visible.Count - 1; i >= 0; i--)
        {
            if (_visible[i].ItemIndex < first || _visible[i].ItemIndex >= end)
            {
                _spare.Add(_visible[i]);
                _visible.RemoveAt(i);
                free++;
            }
        }
        for (var index = first; index < end; index++)
        {
            var at = index - first;
            if (at >= _visible.Count || _visible[at].ItemIndex != index)
                _visible.Insert(at, Bind(index, ref free));
            Place(_visible[at]);
        }
        // What is left over of those that were just let go.
        for (; free > 0; free--)
            Disable(_spare[^free], -1);
    }

    private THolder Bind(int index, ref int free)
    {
        THolder holder;
        if (_spare.Count > 0)
        {
            holder = _spare[^1];
            _spare.RemoveAt(_spare.Count - 1);
            if (free > 0)
            {
                free--;
                Leave(holder, index);
            }
        }
        else
            holder = CreateViewsHolder(index);
        holder.ItemIndex = index;
        holder.Root.Owner.SetActive(true);
        UpdateViewsHolder(holder);
        return holder;
    }

    private void Release(int at, int newIndex)
    {
        var holder = _visible[at];
        _visible.RemoveAt(at);
        _spare.Add(holder);
        Disable(holder, newIndex);
    }

    private void Disable(THolder holder, int newIndex)
    {
        Leave(holder, newIndex);
        holder.ItemIndex = -1;
        holder.Root.Owner.SetActive(false);
    }

    private void Leave(THolder holder, int newIndex)
    {
        OnBeforeRecycleOrDisableViewsHolder(holder, newIndex);
        if (Stage.Ui.Selected?.IsWithin(holder.Root.Owner) == true)
            Stage.Ui.Select(null);
    }

    private void Place(THolder holder)
    {
        var line = holder.ItemIndex / Columns;
        var room = Content!.Size[1 - Axis] - Padding.Along(1 - Axis) - (Columns - 1) * Spacing;
        var breadth = room / Columns;
        holder.Root.PlaceAlong(Axis, Padding.Before(Axis) + _lines.StartOf(line), _lines[line]);
        holder.Root.PlaceAlong(1 - Axis, Padding.Before(1 - Axis) + holder.ItemIndex % Columns * (breadth + Spacing), breadth);
    }
}
