using Murvel.Platform.Diagnostics;

namespace Murvel.Platform.Rendering;

/// <summary>
/// The shaders by name, compiled when first used. One consists of <c>name.frag</c> and a vertex shader that says where the
/// corners go: of placed meshes, of skinned ones, of the whole picture, or of the interface.
/// </summary>
internal sealed class ShaderLibrary
{
    /// <summary>Milliseconds without a new shader after which the compiler's memory is freed.</summary>
    private const long CompilerRest = 1500;

    private readonly Dictionary<(string Family, VertexKind Kind, ShaderFeatures Features), ShaderProgram> _programs = [];

    private long _compiled;

    public ShaderProgram Get(string name, VertexKind kind, ShaderFeatures features = ShaderFeatures.None)
    {
        var family = Shaders.FamilyOf(name);
        return _programs.TryGetValue((family, kind, features), out var known)
            ? known
            : _programs[(family, kind, features)] = Compile(family, kind, features);
    }

    /// <summary>
    /// Gives back what compiling took, once it seems to be over, and the variants of another quality level. Call this in every frame.
    /// </summary>
    public void Tidy(bool usesShadows)
    {
        if (_compiled == 0 || Environment.TickCount64 - _compiled < CompilerRest)
            return;
        _compiled = 0;
        var unused = usesShadows ? ShaderFeatures.Plain : ShaderFeatures.Shadows;
        foreach (var (key, program) in _programs)
        {
            if ((key.Features & unused) == 0)
                continue;
            program.Free();
            _programs.Remove(key);
        }
        OpenGl.ReleaseCompiler();
        Task.Run(ProcessMemory.GiveBackNative);
    }

    private ShaderProgram Compile(string family, VertexKind kind, ShaderFeatures features)
    {
        _compiled = Environment.TickCount64;
        var defines = string.Concat(Enum.GetValues<ShaderFeatures>()
            .Where(feature => (features & feature) != 0)
            .Select(static feature => $"#define {feature.ToString().ToUpperInvariant()}\n"));
        // The vertex shader is shared, and does a little for some families.
        defines += $"#define {family.ToUpperInvariant()}\n";
        var vertex = kind switch
        {
            VertexKind.Screen => Shaders.Read("screen.vert"),
            VertexKind.Interface => Shaders.Read("ui.vert"),
            VertexKind.Skinned => "#define SKINNED\n" + Shaders.Read("mesh.vert"),
            _ => Shaders.Read("mesh.vert"),
        };
        return new ShaderProgram(family, defines + vertex, defines + Shaders.FragmentOf(family));
    }
}
