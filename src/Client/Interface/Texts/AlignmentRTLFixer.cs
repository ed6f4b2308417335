using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Puts a layout's children to its other side.</summary>
public sealed class AlignmentRTLFixer : RTLFixer
{
    protected override void Mirror(LayoutGroup layout) => layout.Align = layout.Align.Mirrored();
}
