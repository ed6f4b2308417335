namespace Murvel.Platform.Rendering;

/// <summary>
/// The shaders by name, compiled when first used. One consists of <c>name.frag</c> and a vertex shader that says where the
/// corners go: of placed meshes, of skinned ones, of the whole picture, or of the interface.
/// </summary>
internal sealed class ShaderLibrary
{
    private readonly Dictionary<(string Family, VertexKind Kind, ShaderFeatures Features), ShaderProgram> _programs = [];

    public ShaderProgram Get(string name, VertexKind kind, ShaderFeatures features = ShaderFeatures.None)
    {
        var family = Shaders.FamilyOf(name);
        return _programs.TryGetValue((family, kind, features), out var known)
            ? known
            : _programs[(family, kind, features)] = Compile(family, kind, features);
    }

    private static ShaderProgram Compile(string family, VertexKind kind, ShaderFeatures features)
    {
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
