using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Reverses the order of a layout's children.</summary>
public sealed class LayoutRTLFixer : RTLFixer
{
    protected override void Mirror(LayoutGroup layout)
    {
        var children = layout.Owner.Children;
        for (var i = 1; i < children.Count; i++)
            children[i].Index = 0;
    }
}
