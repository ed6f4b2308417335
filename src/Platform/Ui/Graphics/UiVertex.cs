using System.Numerics;
using System.Runtime.InteropServices;

namespace Murvel.Platform.Ui;

/// <summary>A corner of an interface triangle. The colour has red in its lowest byte.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct UiVertex(Vector2 Position, Vector2 Uv, uint Color);
