using Murvel.Platform.Assets;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Tests.Templates;

/// <summary>A content folder with the given files: templates, or else scenes/, clips/ and settings/, and a stage that loads from it.</summary>
public sealed class TemplateFolder : IDisposable
{
    private static readonly string[] Folders = ["scenes", "clips", "settings"];

    private readonly string _root = Directory.CreateTempSubdirectory().FullName;

    public TemplateFolder(params ReadOnlySpan<(string Address, string Xml)> files)
    {
        Directory.CreateDirectory(Path.Combine(_root, "content", "templates"));
        foreach (var (address, xml) in files)
            Write(address, xml);
        Stage = new Stage(new Content(Path.Combine(_root, "content"), typeof(TemplateFolder).Assembly));
        Stage.Log.Written += (level, text, _) => Log.Add(text);
    }

    public Stage Stage { get; }

    /// <summary>What the stage logged.</summary>
    public List<string> Log { get; } = [];

    public void Write(string address, string xml)
    {
        var folder = Folders.Contains(address.Split('/')[0]) ? "" : "templates";
        var path = Path.Combine(_root, "content", folder, Path.HasExtension(address) ? address : address + ".xml");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, xml);
    }

    /// <summary>Loads a template and puts a copy on the stage.</summary>
    public SceneObject Make(string address) => Stage.Assets.Load<SceneObject>(address)!.Copy();

    public void Dispose() => Directory.Delete(_root, recursive: true);
}
