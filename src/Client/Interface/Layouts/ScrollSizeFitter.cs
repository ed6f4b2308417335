using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Makes a scroll view in a row or column as large as its content, within limits: it scrolls only when it has to.</summary>
public sealed class ScrollSizeFitter : ControllerBase, ILayoutElement
{
    [Authored] private ScrollView _scroll;
    [Authored] private Vector2 _minSize;
    [Authored] private Vector2 _maxSize = new(1200, 640);

    private Vector2 _size;

    int ILayoutElement.LayoutPriority => 2;

    LayoutSize ILayoutElement.LayoutWidth => _scroll.Horizontal ? new LayoutSize(_size.X, _size.X, 0) : LayoutSize.None;

    LayoutSize ILayoutElement.LayoutHeight => _scroll.Vertical ? new LayoutSize(_size.Y, _size.Y, 0) : LayoutSize.None;

    public void Refresh()
    {
        Stage.Ui.RebuildAll();
        var size = Vector2.Clamp(_scroll.Content?.Size ?? default, _minSize, _maxSize);
        if (size == _size)
            return;
        _size = size;
        ((Rect)Transform).MarkLayout();
    }

    protected override void OnLateUpdate() => Refresh();
}
