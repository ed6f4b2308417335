/*
 * Holds sizes set by hand, which LayoutState combines with those of the object's other elements,
 * and a flag by which LayoutGroup leaves the object out of its items. A change marks the layout,
 * so that remembered sizes are dropped and worked out again.
 */
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>Gives an object sizes of its own, or keeps layouts from touching it.</summary>
public sealed class LayoutElement : Component, ILayoutElement
{
    private LayoutSize _width = LayoutSize.None;
    private LayoutSize _height = LayoutSize.None;
    private bool _ignored;

    /// <summary>
    /// Above the interface's default of 0, so values set here win over elements that keep that
    /// default.
    /// </summary>
    public int LayoutPriority { get; set; } = 1;

    public LayoutSize Width
    {
        get => _width;
        set => Change(ref _width, value);
    }

    public LayoutSize Height
    {
        get => _height;
        set => Change(ref _height, value);
    }

    /// <summary>The layout above leaves it where it is.</summary>
    public bool Ignored
    {
        get => _ignored;
        set => Change(ref _ignored, value);
    }

    LayoutSize ILayoutElement.LayoutWidth => _width;

    LayoutSize ILayoutElement.LayoutHeight => _height;

    protected override void OnEnable() => ((Rect)Transform).MarkLayout();

    /// <summary>
    /// Disabled, its sizes and its Ignored flag no longer count, so the layout above must be
    /// arranged again.
    /// </summary>
    protected override void OnDisable() => ((Rect)Transform).MarkLayout();

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (IsRunning)
            ((Rect)Transform).MarkLayout();
    }
}
