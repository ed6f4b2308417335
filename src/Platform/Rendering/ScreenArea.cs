using System.Numerics;

namespace Murvel.Platform.Rendering;

/// <summary>The size of the picture in pixels. Without a window it is what a test sets.</summary>
public sealed class ScreenArea
{
    public int Width { get; private set; } = 1280;

    public int Height { get; private set; } = 720;

    public float Aspect => (float)Width / Height;

    public Vector2 Size => new(Width, Height);

    public event Action? Resized;

    public void Resize(int width, int height)
    {
        if (width <= 0 || height <= 0 || (width == Width && height == Height))
            return;
        Width = width;
        Height = height;
        Resized?.Invoke();
    }
}
