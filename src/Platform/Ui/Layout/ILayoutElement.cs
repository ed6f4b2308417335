namespace Murvel.Platform.Ui;

/// <summary>
/// A component that tells layouts what size its object wants. Of several on one object the highest priority that has a value
/// wins, among equals the largest value.
/// </summary>
public interface ILayoutElement
{
    int LayoutPriority => 0;

    LayoutSize LayoutWidth => LayoutSize.None;

    /// <summary>Asked when the width is known.</summary>
    LayoutSize LayoutHeight => LayoutSize.None;
}
