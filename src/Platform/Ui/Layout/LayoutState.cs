/*
 * Remembers the wished sizes of one rectangle and the size its children were last arranged for, so
 * that unchanged branches are skipped. LayoutQueue calls Forget when something changes and
 * Arranged when the children are placed; LayoutGroup keeps WidthsFor. Sizes are worked out on
 * first demand by asking the rectangle's elements, which for a group leads on to its children.
 */
using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>What was worked out for a rectangle and still holds.</summary>
internal sealed class LayoutState
{
    private LayoutSize? _width;
    private LayoutSize? _height;
    /// <summary>
    /// The width that _height was worked out for; at another width the height is asked anew.
    /// </summary>
    private float _heightFor;

    public bool IsQueued { get; set; }

    /// <summary>Its children have to be arranged again.</summary>
    public bool IsStale { get; private set; } = true;

    /// <summary>The size for which the children were arranged last.</summary>
    public Vector2 ArrangedFor { get; private set; }

    /// <summary>The width for which the children's widths were set last; NaN when that doesn't hold any more.</summary>
    public float WidthsFor { get; set; } = float.NaN;

    public void Forget()
    {
        _width = _height = null;
        // NaN equals nothing, itself included, so the next comparison with a width fails and the
        // widths are set again.
        WidthsFor = float.NaN;
        IsStale = true;
    }

    public void Arranged(Vector2 size)
    {
        ArrangedFor = size;
        IsStale = false;
    }

    public LayoutSize Width(Rect rect) => _width ??= Combine(rect.Parts.Elements, static element => element.LayoutWidth);

    public LayoutSize Height(Rect rect)
    {
        var width = rect.Size.X;
        if (_height is { } known && _heightFor == width)
            return known;
        _heightFor = width;
        var height = Combine(rect.Parts.Elements, static element => element.LayoutHeight);
        _height = height;
        return height;
    }

    /// <summary>
    /// Min, preferred and flexible are chosen separately: an element of priority 1 that gives only
    /// a preferred size leaves the min of one with priority 0 in force.
    /// </summary>
    private static LayoutSize Combine(ILayoutElement[] elements, Func<ILayoutElement, LayoutSize> ask)
    {
        var (min, preferred, flexible) = (new Best(), new Best(), new Best());
        foreach (var element in elements)
        {
            if (element is Component { Enabled: false })
                continue;
            var size = ask(element);
            min.Offer(size.Min, element.LayoutPriority);
            preferred.Offer(size.Preferred, element.LayoutPriority);
            flexible.Offer(size.Flexible, element.LayoutPriority);
        }
        // Min ends up at least 0 and preferred at least min, which layouts rely on when they add
        // and clamp. Flexible may stay -1, for unsaid.
        var least = Math.Max(0, min.Value);
        return new LayoutSize(least, Math.Max(least, preferred.Value), flexible.Value);
    }

    private struct Best()
    {
        private int _priority = int.MinValue;

        public float Value { get; private set; } = -1;

        public void Offer(float value, int priority)
        {
            // A negative value says nothing and so can't displace one of lower priority.
            if (value < 0 || priority < _priority || (priority == _priority && value <= Value))
                return;
            Value = value;
            _priority = priority;
        }
    }
}
