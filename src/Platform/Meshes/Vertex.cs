using System.Numerics;
using System.Runtime.InteropServices;

namespace Murvel.Platform.Meshes;

/// <summary>A corner of a mesh as the graphics card reads it. The colour is packed, see <c>Color.Packed</c>.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct Vertex(Vector3 Position, Vector3 Normal, Vector2 Uv, uint Color);
