using Murvel.Platform.Assets;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Templates;

/// <summary>
/// The template files of the content by address: the path below <c>templates</c> without the extension, and for scenes the path
/// from <c>scenes/</c> on. A name that begins with @ is an address by itself, in whatever subfolder the file lies.
/// </summary>
internal sealed class TemplateFiles(Content content)
{
    private readonly Dictionary<string, TemplateNode?> _read = [];
    private Dictionary<string, string>? _paths;

    public IEnumerable<string> Addresses => Paths.Keys;

    private Dictionary<string, string> Paths => _paths ??= FindAll();

    public bool Has(string address) => Paths.ContainsKey(address);

    public Place PlaceOf(string address) => new(content.NameOf(Paths[address]), 0, 0);

    /// <summary>Null when there is no such file, or when it can't be read.</summary>
    public TemplateNode? Read(string address, ProblemList problems)
    {
        if (_read.TryGetValue(address, out var known))
            return known;
        if (!Paths.TryGetValue(address, out var path))
            return null;
        using var text = File.OpenText(path);
        return _read[address] = TemplateReader.Read(text, content.NameOf(path), problems);
    }

    /// <summary>Reads everything anew from now on.</summary>
    public void Forget()
    {
        _read.Clear();
        _paths = null;
    }

    private Dictionary<string, string> FindAll()
    {
        var found = new Dictionary<string, string>();
        Add("templates", "", found);
        Add("scenes", "scenes/", found);
        return found;
    }

    private void Add(string folder, string prefix, Dictionary<string, string> found)
    {
        foreach (var (address, path) in content.FindFiles(folder, ".xml"))
        {
            var name = address[(address.LastIndexOf('/') + 1)..];
            found[name.StartsWith('@') ? name : prefix + address] = path;
        }
    }
}
