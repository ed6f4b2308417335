namespace Murvel.Platform.Ui;

/// <summary>The sizes of a list's items along its direction, in canvas units, and where that puts them.</summary>
public sealed class ItemSizes
{
    private float[] _sizes = [];
    private float[] _starts = [0];

    public int Count { get; private set; }

    /// <summary>From the first item's start to the last one's end.</summary>
    public float Total { get; private set; }

    /// <summary>Set it while the sizes are collected.</summary>
    public float this[int index]
    {
        get => _sizes[index];
        set => _sizes[index] = value;
    }

    public float StartOf(int index) => _starts[index];

    internal void Reset(int count, float size)
    {
        Count = count;
        if (_sizes.Length < count)
            (_sizes, _starts) = (new float[count], new float[count]);
        Array.Fill(_sizes, size, 0, count);
    }

    internal void Arrange(float spacing)
    {
        var at = 0f;
        for (var i = 0; i < Count; i++)
        {
            _starts[i] = at;
            at += _sizes[i] + spacing;
        }
        Total = Math.Max(0, at - spacing);
    }

    /// <summary>The item at a distance from the start, clamped to those that exist.</summary>
    internal int IndexAt(float offset)
    {
        var found = Array.BinarySearch(_starts, 0, Count, offset);
        return Math.Clamp(found >= 0 ? found : ~found - 1, 0, Math.Max(0, Count - 1));
    }
}
