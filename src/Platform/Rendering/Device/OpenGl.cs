using System.Runtime.InteropServices;

namespace Murvel.Platform.Rendering;

/// <summary>The few calls of the system's OpenGL library that Raylib doesn't pass on. All need an open window.</summary>
internal static unsafe class OpenGl
{
    private const uint Vendor = 0x1F00;
    private const uint Renderer = 0x1F01;
    private const uint Version = 0x1F02;
    private const uint LessOrEqual = 0x0203;
    private const uint Greater = 0x0204;
    private const uint DepthBufferBit = 0x0100;
    private const uint StencilBufferBit = 0x0400;
    private const uint ColorBufferBit = 0x4000;
    private const uint Texture2D = 0x0DE1;
    private const uint Rgba = 0x1908;
    private const uint Rgba8 = 0x8058;
    private const uint UnsignedByte = 0x1401;
    private const uint SwizzleRed = 0x8E42;
    private const uint SwizzleAlpha = 0x8E45;
    private const int Red = 0x1903;
    private const int One = 1;

    private static readonly nint Library = NativeLibrary.Load(
        OperatingSystem.IsWindows() ? "opengl32.dll"
        : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
        : "libGL.so.1");

    private static readonly delegate* unmanaged<uint, nint> GetString =
        (delegate* unmanaged<uint, nint>)NativeLibrary.GetExport(Library, "glGetString");

    private static readonly delegate* unmanaged<uint, void> DepthFunc =
        (delegate* unmanaged<uint, void>)NativeLibrary.GetExport(Library, "glDepthFunc");

    private static readonly delegate* unmanaged<uint, void> Clear = (delegate* unmanaged<uint, void>)NativeLibrary.GetExport(Library, "glClear");

    private static readonly delegate* unmanaged<int, int, int, int, uint, uint, void*, void> ReadRectangle =
        (delegate* unmanaged<int, int, int, int, uint, uint, void*, void>)NativeLibrary.GetExport(Library, "glReadPixels");

    private static readonly delegate* unmanaged<void> Send = (delegate* unmanaged<void>)NativeLibrary.GetExport(Library, "glFlush");

    private static readonly delegate* unmanaged<void> ReleaseShaderCompiler =
        NativeLibrary.TryGetExport(Library, "glReleaseShaderCompiler", out var release) ? (delegate* unmanaged<void>)release : null;

    private static readonly delegate* unmanaged<uint, int, uint, int, int, int, uint, uint, void*, void> TexImage2D =
        (delegate* unmanaged<uint, int, uint, int, int, int, uint, uint, void*, void>)NativeLibrary.GetExport(Library, "glTexImage2D");

    private static readonly delegate* unmanaged<uint, uint, int, void> TexParameter =
        (delegate* unmanaged<uint, uint, int, void>)NativeLibrary.GetExport(Library, "glTexParameteri");

    public static GraphicsCard DescribeCard()
    {
        return new GraphicsCard(Read(Renderer), Read(Vendor), Read(Version));

        static string Read(uint name) => Marshal.PtrToStringUTF8(GetString(name)) ?? "";
    }

    /// <summary>Turns the depth test round, or back.</summary>
    public static void DrawOnlyHidden(bool hidden) => DepthFunc(hidden ? Greater : LessOrEqual);

    /// <summary>Gives the bound texture a smaller copy of itself.</summary>
    public static void SetMipmap(int level, int width, int height, ReadOnlySpan<uint> pixels)
    {
        fixed (uint* data = pixels)
            TexImage2D(Texture2D, level, Rgba8, width, height, 0, Rgba, UnsignedByte, data);
    }

    /// <summary>What was drawn on the screen, from the lowest row up.</summary>
    public static void ReadPixels(int width, int height, Span<byte> pixels)
    {
        fixed (byte* data = pixels)
            ReadRectangle(0, 0, width, height, Rgba, UnsignedByte, data);
    }

    /// <summary>Shaders get white from a texture with one channel, and that channel as its alpha.</summary>
    public static void ReadAsWhiteMask(uint texture)
    {
        Raylib_cs.Rlgl.EnableTexture(texture);
        for (var channel = SwizzleRed; channel <= SwizzleAlpha; channel++)
            TexParameter(Texture2D, channel, channel == SwizzleAlpha ? Red : One);
    }

    /// <summary>Colour, depth and stencil together, which costs a processor less than one after the other.</summary>
    public static void ClearAll() => Clear(ColorBufferBit | DepthBufferBit | StencilBufferBit);

    /// <summary>Frees what the driver keeps for compiling; it makes that again when it has to.</summary>
    public static void ReleaseCompiler()
    {
        if (ReleaseShaderCompiler is not null)
            ReleaseShaderCompiler();
    }

    /// <summary>Has everything drawn that was asked for so far, without waiting for it.</summary>
    public static void Flush() => Send();
}
