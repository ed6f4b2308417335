/*
 * Shares out a line among children for both rows and columns; the constructor's axis is the
 * direction of the line. Measure adds up wishes along it and takes the largest across it, and
 * Arrange splits the same way into ArrangeInLine and ArrangeAcross. Offsets are counted from the
 * left or upper edge, and the base class's Place mirrors them where the layout is turned.
 */
namespace Murvel.Platform.Ui;

/// <summary>
/// Children in one line. Along it each gets what it prefers, less where room is short, and the flexible ones share what is
/// left over.
/// </summary>
public abstract class LinearLayout(int axis) : LayoutGroup
{
    private float _spacing;
    private bool _stretch = true;

    /// <summary>Room between two children.</summary>
    public float Spacing
    {
        get => _spacing;
        set => Change(ref _spacing, value);
    }

    /// <summary>Across the line children fill the room, unless their flexible size is 0; otherwise they are aligned.</summary>
    public bool Stretch
    {
        get => _stretch;
        set => Change(ref _stretch, value);
    }

    private protected override LayoutSize Measure(int along)
    {
        var (min, preferred, flexible) = (0f, 0f, -1f);
        foreach (var item in Items)
        {
            var wish = Wish(item, along);
            if (along == axis)
            {
                min += wish.Min;
                preferred += wish.Preferred;
                // Stays -1 unless a child wants to grow, since 0 would tell a stretching parent
                // not to widen this layout.
                if (wish.Flexible > 0)
                    flexible = Math.Max(0, flexible) + wish.Flexible;
            }
            else
            {
                min = Math.Max(min, wish.Min);
                preferred = Math.Max(preferred, wish.Preferred);
            }
        }
        var around = Padding.Along(along) + (along == axis ? Gaps : 0);
        return new LayoutSize(min + around, preferred + around, flexible);
    }

    private protected override void Arrange(int along, float size)
    {
        if (along == axis)
            ArrangeInLine(size);
        else
            ArrangeAcross(size);
    }

    private float Gaps => Math.Max(0, Items.Count - 1) * _spacing;

    private void ArrangeInLine(float size)
    {
        var (min, preferred, flexible) = (0f, 0f, 0f);
        foreach (var item in Items)
        {
            var wish = Wish(item, axis);
            min += wish.Min;
            preferred += wish.Preferred;
            flexible += Math.Max(0, wish.Flexible);
        }
        var room = size - Padding.Along(axis) - Gaps;
        // The share of the way from min to preferred that fits: two children of min 50 and
        // preferred 100 in a room of 150 get 0.5, so 75 each. Below the sum of the mins it is 0
        // and they overflow; with nothing between the sums it is 1, which avoids dividing by zero.
        var generosity = preferred > min ? Math.Clamp((room - min) / (preferred - min), 0, 1) : 1;
        var spare = Math.Max(0, room - preferred);
        // Flexible children use up the spare room, so there is nothing to align then.
        var offset = Padding.Before(axis) + (flexible > 0 ? 0 : MathF.Floor(spare * Align.Along(axis)));
        foreach (var item in Items)
        {
            var wish = Wish(item, axis);
            var length = wish.Min + (wish.Preferred - wish.Min) * generosity;
            // With 100 to spare, flexible sizes 1 and 3 add 25 and 75.
            if (wish.Flexible > 0)
                length += spare * wish.Flexible / flexible;
            Place(item, axis, offset, length, size);
            offset += length + _spacing;
        }
    }

    private void ArrangeAcross(float size)
    {
        var across = 1 - axis;
        var room = size - Padding.Along(across);
        foreach (var item in Items)
        {
            var wish = Wish(item, across);
            // An unsaid flexible size (-1) follows Stretch, while 0 refuses even then.
            var fills = wish.Flexible > 0 || (_stretch && wish.Flexible < 0);
            // The clamp needs min not above preferred, which LayoutState ensures. A filling child
            // never gets less than its min, even if it sticks out.
            var length = fills ? Math.Max(room, wish.Min) : Math.Clamp(room, wish.Min, wish.Preferred);
            var offset = Padding.Before(across) + MathF.Floor((room - length) * Align.Along(across));
            Place(item, across, offset, length, size);
        }
    }
}
