using Murvel.Tools.Drawing;

namespace Murvel.Tools.Helpers;

/// <summary>Shows the border of a map: the objects below its own are the corners.</summary>
public sealed class MapBorder : SceneHelper
{
    public override void DrawGizmos(DebugDrawerGl lines) =>
        lines.DrawPresetLineLoop([.. Owner.Children.Select(static corner => corner.Transform.Position)], PresetLine.Magenta);
}
