using System.Reflection;

namespace Murvel.Platform.Rendering.Device;

/// <summary>
/// The shaders by name, compiled when first used. One consists of <c>name.frag</c> and a vertex shader that says where the
/// corners go: of placed meshes, of skinned ones, of the whole picture, or of the interface.
/// </summary>
internal sealed class ShaderLibrary
{
    private readonly Dictionary<string, ShaderProgram>[] _programs = [[], [], [], [], [], [], [], []];

    /// <summary>The shader's own name for names that come from the game.</summary>
    private readonly Dictionary<string, string> _families = Read("families.txt")!.Split('\n')
        .Where(static line => !line.StartsWith('#') && line.Contains(" = "))
        .ToDictionary(static line => line.Split(" = ")[0], static line => line.Split(" = ")[1].Trim());

    /// <param name="cuts">Some pixels may be left out, which costs the card its early test of what is hidden.</param>
    public ShaderProgram Get(string name, VertexKind kind, bool cuts = false)
    {
        var programs = _programs[(int)kind * 2 + (cuts ? 1 : 0)];
        if (programs.TryGetValue(name, out var known))
            return known;
        var fragment = Read($"{_families.GetValueOrDefault(name, name)}.frag") ?? Read("lit.frag")!;
        var vertex = kind switch
        {
            VertexKind.Screen => Read("screen.vert")!,
            VertexKind.Interface => Read("ui.vert")!,
            VertexKind.Skinned => "#define SKINNED\n" + Read("mesh.vert"),
            _ => Read("mesh.vert")!,
        };
        return programs[name] = new ShaderProgram(name, vertex, cuts ? "#define CUTS\n" + fragment : fragment);
    }

    private static string? Read(string file)
    {
        using var stream = Assembly.GetExecutingAssembly().GetManifestResourceStream("shaders/" + file);
        if (stream is null)
            return null;
        var lines = new StreamReader(stream).ReadToEnd().Split('\n');
        return string.Join('\n', lines.Select(static line => line.StartsWith("#include", StringComparison.Ordinal) ? Read(line.Split('"')[1]) : line));
    }
}
