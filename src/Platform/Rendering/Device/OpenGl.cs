using System.Runtime.InteropServices;

namespace Murvel.Platform.Rendering.Device;

/// <summary>The two calls of the system's OpenGL library that Raylib doesn't pass on. Both need an open window.</summary>
internal static unsafe class OpenGl
{
    private const uint Renderer = 0x1F01;
    private const uint LessOrEqual = 0x0203;
    private const uint Greater = 0x0204;

    private static readonly nint Library = NativeLibrary.Load(
        OperatingSystem.IsWindows() ? "opengl32.dll"
        : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
        : "libGL.so.1");

    private static readonly delegate* unmanaged<uint, nint> GetString =
        (delegate* unmanaged<uint, nint>)NativeLibrary.GetExport(Library, "glGetString");

    private static readonly delegate* unmanaged<uint, void> DepthFunc =
        (delegate* unmanaged<uint, void>)NativeLibrary.GetExport(Library, "glDepthFunc");

    public static string RendererName => Marshal.PtrToStringUTF8(GetString(Renderer)) ?? "";

    /// <summary>Turns the depth test round, or back.</summary>
    public static void DrawOnlyHidden(bool hidden) => DepthFunc(hidden ? Greater : LessOrEqual);
}
