using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Ui;

/// <summary>Triangles to draw in one go, clipped to an area of the screen in pixels if there is one. Without a material: plain.</summary>
public readonly record struct DrawCommand(int FirstVertex, int VertexCount, Texture Texture, Material? Material, Area? Clip);
