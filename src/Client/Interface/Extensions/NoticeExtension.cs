using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Short notes about a control.</summary>
public static class NoticeExtension
{
    /// <summary>Canvas units between a control and the note above it.</summary>
    private const float Lift = 40;

    public static Vector3 NoticePlace(this Component control)
    {
        var area = ((Rect)control.Transform).ScreenArea();
        return new Vector3(area.Center.X, area.Max.Y + Lift * control.Transform.Scale.Y, 0);
    }
}
