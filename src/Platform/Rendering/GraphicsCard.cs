namespace Murvel.Platform.Rendering;

/// <summary>What draws, in its driver's words.</summary>
/// <param name="Version">That of OpenGL, and of the driver.</param>
public sealed record GraphicsCard(string Name, string Vendor, string Version);
