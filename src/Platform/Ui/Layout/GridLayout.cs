/*
 * Lays out cells of a fixed size; what the children themselves wish for is not asked. The base
 * class collects Items, then calls Measure and Arrange for one axis at a time, widths first,
 * because the number of lines follows from the columns that fit the width.
 */
using System.Numerics;

namespace Murvel.Platform.Ui;

/// <summary>Children of one size in lines from left to right, the lines from the top down.</summary>
public sealed class GridLayout : LayoutGroup
{
    private Vector2 _cell = new(100, 100);
    private Vector2 _spacing;
    private int _columns;

    public Vector2 Cell
    {
        get => _cell;
        set => Change(ref _cell, value);
    }

    public Vector2 Spacing
    {
        get => _spacing;
        set => Change(ref _spacing, value);
    }

    /// <summary>Cells in a line; 0 for as many as fit.</summary>
    public int Columns
    {
        get => _columns;
        set => Change(ref _columns, value);
    }

    private protected override LayoutSize Measure(int axis)
    {
        if (axis == 1)
        {
            // Rounds up, so 7 items in 3 columns take (7 + 2) / 3 = 3 lines.
            var height = Length(1, (Items.Count + ColumnsNow - 1) / ColumnsNow);
            return new LayoutSize(height, height);
        }
        var few = _columns > 0 ? _columns : 1;
        // The width isn't settled yet, so a near square is preferred: 10 items ask for 4 columns.
        var many = _columns > 0 ? _columns : (int)MathF.Ceiling(MathF.Sqrt(Items.Count));
        return new LayoutSize(Length(0, few), Length(0, many));
    }

    private protected override void Arrange(int axis, float size)
    {
        var columns = ColumnsNow;
        // Counts only columns in use, so that a single short line is aligned by its real length.
        var lines = axis == 0 ? Math.Min(columns, Items.Count) : (Items.Count + columns - 1) / columns;
        var start = Padding.Before(axis) + MathF.Floor(Math.Max(0, size - Length(axis, lines)) * Align.Along(axis));
        for (var i = 0; i < Items.Count; i++)
        {
            var place = axis == 0 ? i % columns : i / columns;
            Place(Items[i], axis, start + place * (_cell[axis] + _spacing[axis]), _cell[axis], size);
        }
    }

    private int ColumnsNow
    {
        get
        {
            if (_columns > 0)
                return _columns;
            // The last cell has no gap after it, hence one spacing more; the small addition keeps
            // an exact fit from being rounded down.
            var room = Rect.Size.X - Padding.Along(0) + _spacing.X + 0.001f;
            return Math.Max(1, (int)(room / (_cell.X + _spacing.X)));
        }
    }

    private float Length(int axis, int cells) =>
        Padding.Along(axis) + cells * _cell[axis] + Math.Max(0, cells - 1) * _spacing[axis];
}
