using Murvel.Client.Places;
using Murvel.Platform.Rendering;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Helpers;

/// <summary>Shows how much ground a place of the world map takes.</summary>
public sealed class MapPointArea : SceneHelper
{
    private const float RadiusScale = 5;
    private const int Segments = 32;

    public override void DrawGizmos(DebugDrawerGl lines)
    {
        if (Get<GlobalMapLocationPointContainer>() is { } point)
            lines.DrawCircle(point.Center with { Y = 0 }, RadiusScale * point.Radius, Color.White, Segments);
    }
}
