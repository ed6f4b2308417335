using System.Numerics;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <summary>Metres for a unit of a canvas that fills the view of a camera with parallel projection.</summary>
public static class ScreenScaler
{
    public static float GetCanvasScaleX(Camera camera, float canvasWidth) =>
        (camera.ViewportToWorld(1, 0, 0).X - camera.Transform.Position.X) * 2 / canvasWidth;

    public static float GetCanvasScaleY(Camera camera, float canvasHeight) =>
        (camera.ViewportToWorld(0, 1, 0).Y - camera.Transform.Position.Y) * 2 / canvasHeight;

    public static Vector3 GetCanvasScale(Camera camera, float size) => new(GetCanvasScaleY(camera, size));
}
