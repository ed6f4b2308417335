using System.Numerics;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Rendering;

/// <summary>The size of the picture in pixels. Without a window it is what a test sets.</summary>
public sealed class ScreenArea
{
    private readonly Log _log;

    internal ScreenArea(Log log) => _log = log;

    public int Width { get; private set; } = 1280;

    public int Height { get; private set; } = 720;

    public float Aspect => (float)Width / Height;

    public Vector2 Size => new(Width, Height);

    /// <summary>The part that no notch or rounded corner covers.</summary>
    public Area SafeArea { get; private set; } = new(Vector2.Zero, new Vector2(1280, 720));

    public event Action? Resized;

    /// <summary>Without a safe area the whole picture is safe.</summary>
    public void Resize(int width, int height, Area? safeArea = null)
    {
        var safe = safeArea ?? new Area(Vector2.Zero, new Vector2(width, height));
        if (width <= 0 || height <= 0 || (width == Width && height == Height && safe == SafeArea))
            return;
        Width = width;
        Height = height;
        SafeArea = safe;
        foreach (var listener in Delegate.EnumerateInvocationList(Resized))
        {
            try
            {
                listener();
            }
            catch (Exception error)
            {
                _log.Exception(error, listener.Target);
            }
        }
    }
}
