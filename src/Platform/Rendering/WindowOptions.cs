namespace Murvel.Platform.Rendering;

public sealed record WindowOptions
{
    public string Title { get; init; } = "Murvel";

    public int Width { get; init; } = 1280;

    public int Height { get; init; } = 720;

    public bool Resizable { get; init; } = true;

    public bool Fullscreen { get; init; }

    /// <summary>
    /// Smooths the edges of meshes. That costs a graphics card little, but where the processor draws, it takes longer than all the
    /// rest: there it is off unless asked for.
    /// </summary>
    public bool SmoothEdges { get; init; } = GraphicsDevice.HasCard;

    public bool Sound { get; init; } = true;

    /// <summary>Shows each frame when the screen is ready for it, so that nothing tears.</summary>
    public bool WaitsForScreen { get; init; } = true;

    /// <summary>Each frame lasts this many seconds, however long it took: for runs that must repeat. 0 goes by the real time.</summary>
    public double FixedFrame { get; init; }
}
